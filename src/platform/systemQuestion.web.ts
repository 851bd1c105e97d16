/*
 * Asks a yes-or-no question in a modal dialog and stores the answer under the question's name,
 * where `savedAnswer` finds it later. `askQuestion` doesn't look at an earlier answer itself: it
 * asks each time and overwrites what was stored.
 */
import {keyValueStore} from './keyValueStore';

export type Answer = 'yes' | 'no' | undefined;

/** What the user answered to a question of the system, if it was asked. */
export function savedAnswer(name: string): Answer {
  // Gives `undefined` as long as nothing was stored, which is distinct from "no".
  return keyValueStore.get(`answer.${name}`) as Answer;
}

function makeButton(text: string, answer: () => void) {
  const button = document.createElement('button');
  button.textContent = text;
  button.onclick = answer;
  button.style.cssText =
    'border:0;padding:12px 16px;background:none;font:500 15px system-ui;color:#1a73e8;cursor:pointer';
  return button;
}

/** Stands in for the system's own permission dialog, for things that a browser doesn't ask about. */
export function askQuestion(name: string, question: string): Promise<boolean> {
  const dialog = document.createElement('dialog');
  dialog.style.cssText =
    'max-width:300px;padding:24px 24px 12px;border:0;border-radius:24px;font:16px/1.4 system-ui;color:#202124;background:#fff';
  const text = document.createElement('p');
  text.textContent = question;
  text.style.margin = '0 0 16px';
  return new Promise(resolve => {
    // Each way out of the dialog ends here, so the answer is stored before the promise resolves.
    const finish = (isAllowed: boolean) => {
      keyValueStore.set(`answer.${name}`, isAllowed ? 'yes' : 'no');
      dialog.remove();
      resolve(isAllowed);
    };
    const buttons = document.createElement('div');
    buttons.style.textAlign = 'end';
    buttons.append(
      makeButton('Don’t allow', () => finish(false)),
      makeButton('Allow', () => finish(true)),
    );
    dialog.append(text, buttons);
    dialog.addEventListener('cancel', event => {
      // Escape counts as a refusal; the dialog's own closing is stopped because `finish` removes
      // the element.
      event.preventDefault();
      finish(false);
    });
    document.body.append(dialog);
    // Has to follow the append: `showModal` throws for a dialog outside the document.
    dialog.showModal();
  });
}
