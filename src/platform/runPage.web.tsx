/*
 * Runs an HTML page in an invisible sandboxed iframe and gives the first string it posts to this
 * window. Each call owns its frame and its listener, and both go when the call ends, however it
 * ends.
 */
import {framedPage} from './framedPage';
import {type RunPageModule} from './runPage.types';
import {withinTime} from './withinTime';

export const runPage: RunPageModule['runPage'] = async (html, timeout) => {
  const {srcDoc = '', sandbox = ''} = framedPage({html}, true);
  const frame = document.createElement('iframe');
  frame.setAttribute('sandbox', sandbox);
  frame.srcdoc = srcDoc;
  frame.ariaHidden = 'true';
  frame.style.cssText = 'position:fixed;width:1px;height:1px;opacity:0;pointer-events:none;border:0';

  const listening = new AbortController();
  const answer = new Promise<string>(resolve => {
    const receive = ({source, data}: MessageEvent<unknown>) => {
      // The window hears messages of every frame, so the source tells parallel runs apart; data
      // other than strings is passed over.
      if (source === frame.contentWindow && typeof data === 'string') resolve(data);
    };
    // Listens before the frame is attached, so that no early message is missed.
    window.addEventListener('message', receive, {signal: listening.signal});
  });
  document.body.append(frame);
  try {
    return await withinTime(timeout, answer, 'The page took too long');
  } finally {
    listening.abort();
    frame.remove();
  }
};

// The browser's pages hang on the document itself.
export const HiddenPages: RunPageModule['HiddenPages'] = () => null;
