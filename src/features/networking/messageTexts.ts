import {Common} from '@/core/common/Common';
import {isServerPath} from '@/core/common/isServerPath';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';

/** A message of any chat, as its bubble shows it. */
export type ShownMessage = {
  /** 0 or missing in the support chat, where `isadminsent` tells the two sides apart. */
  senderid?: number | null;
  chattype: string;
  /** The text, or the path of the file. */
  message: string;
  mediacaption?: string | null;
  isadminsent?: number | null;
};

export function isOwnMessage({senderid, isadminsent}: Pick<ShownMessage, 'senderid' | 'isadminsent'>): boolean {
  const {userId, userIsAdmin} = NetworkAPI.userAccess;
  if (senderid) return senderid === userId;
  return Boolean(userIsAdmin) === Boolean(isadminsent);
}

/**
 * The file of a message. What others write may name a file of the server alone: a path of this device or an address
 * elsewhere is nothing that the app may open for them.
 */
export function mediaOf(message: ShownMessage): string | undefined {
  const path = message.message.trim();
  if (!path || !['image', 'video', 'file'].includes(message.chattype) || path.includes('..')) return undefined;
  const isOfDevice = path.startsWith(`file://${APP_CONFIGS.mainPath}`);
  return isServerPath(path) || (isOfDevice && isOwnMessage(message)) ? path : undefined;
}

/** What stands for a file in one line of text; nothing for a message of text. */
export function mediaLabel(chattype: string | undefined): string | undefined {
  const {kPhotoText, kVideo, kDocument} = LanguageText.dynamic;
  const labels: Record<string, string> = {image: `📷 ${kPhotoText}`, video: `🎥 ${kVideo}`, file: `📄 ${kDocument}`};
  return labels[chattype ?? ''];
}

/** A message in one line. */
export function messageSummary({mediacaption, chattype, message}: ShownMessage): string {
  if (mediacaption && Common.isHavingContent(mediacaption)) return mediacaption;
  return mediaLabel(chattype) ?? message;
}
