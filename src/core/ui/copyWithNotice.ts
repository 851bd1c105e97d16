import {LanguageText} from '@/core/language/LanguageText';
import {copyText} from '@/platform/clipboard';
import {SKToastMsg} from './SKToastMsg';

/** Puts a text on the clipboard and says so. */
export async function copyWithNotice(text: string): Promise<void> {
  if (await copyText(text)) SKToastMsg.showToast({title: LanguageText.dynamic.kCopiedToClipboard, type: 'success'});
}
