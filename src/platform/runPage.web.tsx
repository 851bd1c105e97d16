import {framedPage} from './framedPage';
import {type RunPageModule} from './runPage.types';

export const runPage: RunPageModule['runPage'] = (html, timeout, signal) =>
  new Promise((resolve, reject) => {
    const {srcDoc = '', sandbox = ''} = framedPage({html}, true);
    const frame = document.createElement('iframe');
    frame.setAttribute('sandbox', sandbox);
    frame.srcdoc = srcDoc;
    frame.ariaHidden = 'true';
    frame.style.cssText = 'position:fixed;width:1px;height:1px;opacity:0;pointer-events:none;border:0';

    const end = () => {
      clearTimeout(timer);
      window.removeEventListener('message', receive);
      signal?.removeEventListener('abort', cancel);
      frame.remove();
    };
    const fail = (reason: string) => {
      end();
      reject(new Error(reason));
    };
    const cancel = () => fail('The page was cancelled');
    const receive = ({source, data}: MessageEvent<unknown>) => {
      if (source !== frame.contentWindow || typeof data !== 'string') return;
      end();
      resolve(data);
    };
    const timer = setTimeout(() => fail('The page took too long'), timeout);
    if (signal?.aborted) {
      cancel();
      return;
    }
    signal?.addEventListener('abort', cancel);
    window.addEventListener('message', receive);
    document.body.append(frame);
  });

// The browser's pages hang on the document itself.
export const HiddenPages: RunPageModule['HiddenPages'] = () => null;
