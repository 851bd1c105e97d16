/*
 * Shows simulated prints in a panel at the corner of the web page, together with the settings of
 * the simulated printer. The first label opens the panel, and later ones go into the same one
 * until the user closes it. Changes in the settings go straight to the simulation, which is read
 * again whenever the panel is built. The order of the panel's first three children matters, since
 * new labels are placed behind the third.
 */
import {changeSimulation, readSimulation, type Simulation} from './simulation';

interface PrintedLabel {
  printer: string;
  details: string;
  /** The picture as it was when it was printed. */
  picture: string;
  /**
   * Width and height are in dots and only shown in the caption; the picture itself is scaled to
   * the panel.
   */
  width: number;
  height: number;
}

/** A kiosk prints for days, and the page would grow with every label. */
const MOST = 20;

/**
 * The open panel, or undefined while there is none.
 */
let tray: HTMLElement | undefined;

/**
 * The text is set as textContent, so signs such as < in a printer's name or details show as they
 * are and never become markup.
 */
function make<Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  text = '',
  style = '',
): HTMLElementTagNameMap[Name] {
  const element = document.createElement(name);
  element.textContent = text;
  element.style.cssText = style;
  return element;
}

/**
 * The field lies inside its label element, so a click on the name reaches it too.
 */
function settingRow(name: string, field: HTMLInputElement, change: (field: HTMLInputElement) => Partial<Simulation>) {
  const row = make('label', '', 'display:flex;align-items:center;gap:8px;margin:6px 0');
  // Hands on only the part that this field stands for, once the browser reports the change as
  // finished.
  field.onchange = () => changeSimulation(change(field));
  row.append(field, name);
  return row;
}

function checkBox(isChecked: boolean) {
  const box = make('input');
  box.type = 'checkbox';
  box.checked = isChecked;
  return box;
}

function settingsPanel(): HTMLElement {
  const {isOnline, hasBuiltInPrinter, answer, delay, labels} = readSimulation();
  const answerField = make('input', '', 'width:150px');
  answerField.value = answer;
  // Both become number fields, in the order in which they are taken apart: delay, then labels.
  const [delayField, labelsField] = [delay, labels].map(value => {
    const field = make('input', '', 'width:70px');
    return Object.assign(field, {type: 'number', value: String(value)});
  });
  const panel = make('details');
  // An emptied number field reads as NaN, which is stored as 0.
  panel.append(
    make('summary', 'Printer'),
    settingRow('online', checkBox(isOnline), ({checked}) => ({isOnline: checked})),
    settingRow('built into the device', checkBox(hasBuiltInPrinter), ({checked}) => ({hasBuiltInPrinter: checked})),
    settingRow('answer', answerField, ({value}) => ({answer: value})),
    settingRow('labels left', labelsField, ({valueAsNumber}) => ({labels: valueAsNumber || 0})),
    settingRow('milliseconds for a label', delayField, ({valueAsNumber}) => ({delay: valueAsNumber || 0})),
  );
  return panel;
}

function openTray(): HTMLElement {
  const opened = make(
    'section',
    '',
    'position:fixed;inset-inline-end:12px;bottom:12px;width:240px;max-height:70%;overflow:auto;padding:14px;' +
      'border-radius:16px;font:13px/1.4 system-ui;color:#202124;background:#fff;box-shadow:0 4px 20px #0006;z-index:2147483646',
  );
  opened.ariaLabel = 'Printed labels';
  const close = make('button', '✕', 'float:inline-end;border:0;background:none;font-size:16px;cursor:pointer');
  close.ariaLabel = 'Close';
  close.onclick = () => {
    opened.remove();
    // The labels go with the panel. Without this reset, later ones would be added to an element
    // that is no longer on the page.
    tray = undefined;
  };
  // The settings have to stay the third child: labels are put in right behind them.
  opened.append(close, make('strong', 'Printed labels'), settingsPanel());
  document.body.append(opened);
  return opened;
}

/** Lays a label into the tray, the newest on top; the oldest ones go. */
export function addLabel(label: PrintedLabel): void {
  tray ??= openTray();
  const item = make('figure', '', 'margin:12px 0 0');
  const picture = make('img', '', 'width:100%;border:1px solid #ccc;border-radius:4px');
  picture.src = label.picture;
  picture.alt = 'Label';
  const time = new Date().toLocaleTimeString();
  // Details get a line of their own, which pre-line below makes visible; empty details add no line
  // break.
  const caption = `${label.printer}, ${label.width} × ${label.height} dots, ${time}${label.details && `\n${label.details}`}`;
  item.append(picture, make('figcaption', caption, 'white-space:pre-line'));
  tray.children[2].after(item);
  // The newest is first, so index 20 is the 21st and oldest. One label comes at a time, so taking
  // away one is enough.
  tray.querySelectorAll('figure')[MOST]?.remove();
}
