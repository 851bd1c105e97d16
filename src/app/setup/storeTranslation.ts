import {APP_CONFIGS} from '@/core/constants/appConstants';
import {devLog} from '@/core/devLog';
import {files} from '@/platform/files';
import {type PreviewContentRecord} from './setupRecords';

/** The code goes into a file name, so it must not lead anywhere else. */
const LANGUAGE_CODE = /^[\w-]+$/;

/** Keeps the texts that the event brings, for the next start of the app. Without room for them the event still works. */
export async function storeTranslation(language: string, texts: PreviewContentRecord['translations']): Promise<void> {
  if (!texts || !LANGUAGE_CODE.test(language)) return;
  try {
    const content = typeof texts === 'string' ? texts : JSON.stringify(texts);
    await files.writeText(`${APP_CONFIGS.mainPath}${language}.json`, content);
  } catch (error) {
    devLog('The translation was not stored', error);
  }
}
