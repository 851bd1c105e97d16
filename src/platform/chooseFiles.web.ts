interface Choice {
  /** As the attribute "accept" takes it, such as "image/*". */
  accept?: string;
  multiple?: boolean;
  /** Side of the camera that a touch device should open at once. */
  capture?: 'environment' | 'user';
}

/** The browser's file dialog. Gives an empty list when it is closed without a choice. */
export function chooseFiles({accept = '', multiple = false, capture}: Choice): Promise<File[]> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  input.multiple = multiple;
  if (capture) input.setAttribute('capture', capture);
  return new Promise(resolve => {
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => resolve([]);
    input.click();
  });
}
