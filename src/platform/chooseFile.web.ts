interface Choice {
  /** As the attribute "accept" takes it, such as "image/*". */
  accept?: string;
  /** Side of the camera that a touch device should open at once. */
  capture?: 'environment' | 'user';
}

/** The browser's file dialog. Gives nothing when it is closed without a choice. */
export function chooseFile({accept = '', capture}: Choice = {}): Promise<File | undefined> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  if (capture) input.setAttribute('capture', capture);
  return new Promise(resolve => {
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });
}
