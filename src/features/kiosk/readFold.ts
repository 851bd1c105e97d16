import {printerDpi} from '@/platform/printers/printerDpi';
import {store} from '@/state/store';

/** How the printer wants its badges. One that is folded around can come as one page with both sides or as two pages. */
export function readFold() {
  const {printerSettings} = store.getState().appSettings;
  const {fanfold, fanfoldreverse, singlepage, Y} = printerSettings;
  const hasTwoPages = fanfold && !singlepage;
  const isFolded = fanfold && !hasTwoPages;
  const offset = Number(Y) || 0;
  return {
    hasTwoPages,
    isFolded,
    isReverse: isFolded && fanfoldreverse,
    singlepage,
    offset,
    dpi: printerDpi(printerSettings),
  };
}
