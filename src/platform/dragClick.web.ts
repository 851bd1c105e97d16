import {type DragClickModule} from './dragClick.types';

export const ignoreClickOfDrag: DragClickModule['ignoreClickOfDrag'] = () => {
  const end = () => {
    window.removeEventListener('click', ignore, true);
    window.removeEventListener('pointerdown', end, true);
  };
  const ignore = (event: MouseEvent) => {
    event.stopPropagation();
    end();
  };
  window.addEventListener('click', ignore, true);
  // The drag may end where nothing is clicked; the next press is meant again.
  window.addEventListener('pointerdown', end, true);
};
