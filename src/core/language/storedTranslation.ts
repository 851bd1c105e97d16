import {APP_CONFIGS} from '@/core/constants/appConstants';
import {devLog} from '@/core/devLog';
import {files} from '@/platform/files';

/** Where the texts that an event brings for a language lie. A code from outside must not lead anywhere else. */
function pathOf(language: string | undefined): string | undefined {
  return language && /^[\w-]+$/.test(language) ? `${APP_CONFIGS.mainPath}${language}.json` : undefined;
}

/** Keeps the texts for the next start of the app. Without room for them the event still works. */
export async function storeTranslation(language: string, texts: string | object | undefined): Promise<void> {
  const path = pathOf(language);
  if (!texts || !path) return;
  try {
    await files.writeText(path, typeof texts === 'string' ? texts : JSON.stringify(texts));
  } catch (error) {
    devLog('The translation was not stored', error);
  }
}

export async function readTranslation(language: string | undefined): Promise<string | undefined> {
  const path = pathOf(language);
  try {
    return path && (await files.exists(path)) ? await files.readText(path) : undefined;
  } catch {
    return undefined;
  }
}
