import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {copyText} from '@/platform/clipboard';

/** Puts a text on the clipboard and says so. */
export async function copyWithNotice(text: string): Promise<void> {
  if (await copyText(text)) SKToastMsg.showToast({title: LanguageText.dynamic.kCopiedToClipboard, type: 'success'});
}
