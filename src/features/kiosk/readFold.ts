import {printerDpi} from '@/platform/printers/printerDpi';
import {store} from '@/state/store';

/** How the printer wants its badges. One that is folded around can come as one page with both sides or as two pages. */
export function readFold() {
  const {printerSettings} = store.getState().appSettings;
  const {fanfold, fanfoldreverse, singlepage, Y} = printerSettings;
  const twosided = fanfold && singlepage;
  return {
    hasTwoPages: fanfold && !singlepage,
    twosided,
    twosidedreverse: twosided && fanfoldreverse,
    samepage: singlepage,
    Y: Number(Y) || 0,
    dpi: printerDpi(printerSettings),
  };
}
