import {templateShapes} from '@/ui/text/templateShapes';

/** Replaced by the file's content when the app is bundled. */
declare function packageText(path: string): string;

/*
 * A kiosk's tablet may never have been updated. These scripts do with what its pages understood in 2019, when Android 10
 * came: no "?." and no "??" among others.
 */

/** Writes pictures of pages into a PDF file, and reads them out again. */
const pdfLibraryText = `
/** Writes repeated bytes once, with their number before them. A badge is white for the most part. */
function pack(bytes) {
  const packed = new Uint8Array(bytes.length * 2 + 1);
  let end = 0;
  for (let at = 0; at < bytes.length; ) {
    const start = at++;
    if (bytes[at] === bytes[start]) {
      while (at - start < 128 && bytes[at] === bytes[start]) at++;
      packed[end++] = 257 - (at - start);
      packed[end++] = bytes[start];
    } else {
      while (at < bytes.length && at - start < 128 && bytes[at] !== bytes[at + 1]) at++;
      packed[end++] = at - start - 1;
      packed.set(bytes.subarray(start, at), end);
      end += at - start;
    }
  }
  packed[end++] = 128;
  return packed.subarray(0, end);
}

function unpack(packed, length) {
  const bytes = new Uint8Array(length);
  for (let at = 0, to = 0; packed[at] !== 128; ) {
    const sign = packed[at++];
    const count = sign < 128 ? sign + 1 : 257 - sign;
    if (sign < 128) bytes.set(packed.subarray(at, at + count), to);
    else bytes.fill(packed[at], to, to + count);
    at += sign < 128 ? count : 1;
    to += count;
  }
  return bytes;
}

/** Each page is a canvas that is as large as the paper at the given number of dots per inch. */
function writePdf(pages, dpi) {
  const parts = [];
  const places = [];
  let length = 0;
  const add = part => {
    const bytes = typeof part === 'string' ? new TextEncoder().encode(part) : part;
    parts.push(bytes);
    length += bytes.length;
  };
  const addObject = (content, stream) => {
    places.push(length);
    add(places.length + ' 0 obj\\n' + content + '\\n');
    if (stream) [ 'stream\\n', stream, '\\nendstream\\n' ].forEach(add);
    add('endobj\\n');
  };
  add('%PDF-1.4\\n');
  addObject('<< /Type /Catalog /Pages 2 0 R >>');
  addObject('<< /Type /Pages /Count ' + pages.length + ' /Kids [' + pages.map((_page, at) => 4 + at * 3 + ' 0 R').join(' ') + '] >>');
  addObject('<< /Producer (Kiosk) /CreationDate (D:' + dayjs().format('YYYYMMDDHHmmss') + ') >>');
  for (const canvas of pages) {
    const {width, height} = canvas;
    const [w, h] = [width, height].map(side => ((side * 72) / dpi).toFixed(2));
    const dots = canvas.getContext('2d').getImageData(0, 0, width, height).data;
    const colours = new Uint8Array(width * height * 3);
    for (let from = 0, to = 0; from < dots.length; from += 4) {
      colours[to++] = dots[from];
      colours[to++] = dots[from + 1];
      colours[to++] = dots[from + 2];
    }
    const packed = pack(colours);
    const drawing = 'q ' + w + ' 0 0 ' + h + ' 0 0 cm /Badge Do Q';
    const next = places.length + 1;
    addObject('<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ' + w + ' ' + h + '] /Contents ' + (next + 1) +
      ' 0 R /Resources << /XObject << /Badge ' + (next + 2) + ' 0 R >> >> >>');
    addObject('<< /Length ' + drawing.length + ' >>', drawing);
    addObject('<< /Type /XObject /Subtype /Image /ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /RunLengthDecode ' +
      '/Width ' + width + ' /Height ' + height + ' /Length ' + packed.length + ' >>', packed);
  }
  const start = length;
  add('xref\\n0 ' + (places.length + 1) + '\\n0000000000 65535 f \\n' +
    places.map(place => String(place).padStart(10, '0') + ' 00000 n \\n').join('') +
    'trailer\\n<< /Size ' + (places.length + 1) + ' /Root 1 0 R /Info 3 0 R >>\\nstartxref\\n' + start + '\\n%%EOF\\n');
  return new Blob(parts);
}

const toBase64 = file => new Promise(resolve => {
  const reader = new FileReader();
  reader.onload = () => resolve(reader.result.split(',')[1]);
  reader.readAsDataURL(file);
});

/** The first page of a PDF that writePdf has made, as a canvas. */
function readPdf(base64) {
  const text = atob(base64);
  const [head, width, height, size] = /RunLengthDecode \\/Width (\\d+) \\/Height (\\d+) \\/Length (\\d+) >>\\nstream\\n/.exec(text);
  const start = text.indexOf(head) + head.length;
  const packed = Uint8Array.from(text.slice(start, start + Number(size)), sign => sign.charCodeAt(0));
  const colours = unpack(packed, width * height * 3);
  const picture = new ImageData(Number(width), Number(height));
  for (let from = 0, to = 0; from < colours.length; to++) {
    picture.data[to] = to % 4 === 3 ? 255 : colours[from++];
  }
  picture.data[picture.data.length - 1] = 255;
  const canvas = Object.assign(document.createElement('canvas'), {width, height});
  canvas.getContext('2d').putImageData(picture, 0, 0);
  return canvas;
}`;

/** Draws the layers of a design onto a canvas whose unit is a pixel of 96 to an inch. */
const printHelperText = `
const shapes = ${JSON.stringify(templateShapes)};
const numberOf = value => parseFloat(value) || 0;

function clipTo(pen, {x, y, width, height}, radius) {
  const corners = [[x, y], [x + width, y], [x + width, y + height], [x, y + height], [x, y]];
  pen.beginPath();
  pen.moveTo(x + width / 2, y);
  corners.slice(1).forEach((corner, at) => {
    const next = corners[at + 2] || corners[1];
    pen.arcTo(...corner, ...next, Math.min(radius, width / 2, height / 2));
  });
  pen.clip();
}

function linesOf(pen, text, width) {
  return text.split('\\n').flatMap(paragraph => {
    const lines = [''];
    for (const word of paragraph.split(' ')) {
      const line = lines[lines.length - 1];
      const longer = line ? line + ' ' + word : word;
      if (line && pen.measureText(longer).width > width) lines.push(word);
      else lines[lines.length - 1] = longer;
    }
    return lines;
  });
}

function drawText(pen, {style, fitcontent}, box, text, family) {
  let size = numberOf(style.fontSize) / 2;
  const least = fitcontent ? size / 10 : size;
  const weight = family ? '' : (style.fontStyle || '') + ' ' + (style.fontWeight || '') + ' ';
  let lines = [];
  for (;;) {
    pen.font = weight + size + 'px ' + JSON.stringify(family || style.fontFamily || '') + ', sans-serif';
    lines = linesOf(pen, text, box.width);
    const fits = lines.length * size * 1.25 <= box.height && lines.every(line => pen.measureText(line).width <= box.width);
    if (fits || size <= least) break;
    size = Math.max(least, size * 0.96);
  }
  if (style.backgroundColor) {
    pen.fillStyle = style.backgroundColor;
    pen.fillRect(box.x, box.y, box.width, box.height);
  }
  pen.fillStyle = style.color || '#000000';
  pen.textBaseline = 'middle';
  pen.textAlign = ['center', 'right'].includes(style.textAlign) ? style.textAlign : 'left';
  const x = box.x + {left: 0, center: box.width / 2, right: box.width}[pen.textAlign];
  lines.forEach((line, row) => {
    const y = box.y + (row + 0.5) * size * 1.25;
    pen.fillText(line, x, y);
    const width = pen.measureText(line).width;
    const start = x - {left: 0, center: width / 2, right: width}[pen.textAlign];
    const decoration = style.textDecoration || '';
    if (decoration.includes('underline')) pen.fillRect(start, y + size * 0.45, width, size / 16);
    if (decoration.includes('line-through')) pen.fillRect(start, y, width, size / 16);
  });
}

function drawCode(pen, {style}, box, value) {
  if (!value) return;
  const code = qrcode(0, 'M');
  code.addData(String.fromCharCode(...new TextEncoder().encode(value)));
  code.make();
  const count = code.getModuleCount();
  const dot = (box.width - 4) / count;
  pen.fillStyle = style.backgroundColor || '#FFFFFF';
  pen.fillRect(box.x, box.y, box.width, box.width);
  pen.fillStyle = style.color || '#000000';
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      // A hair wider, so that no line shows between two dark squares.
      if (code.isDark(row, column)) pen.fillRect(box.x + 2 + column * dot, box.y + 2 + row * dot, dot + 0.05, dot + 0.05);
    }
  }
}

function drawShape(pen, layer, box) {
  const shape = shapes[layer.shapeType];
  if (!shape) return;
  const line = layer.strokeWidth || 0;
  const path = new Path2D(shape.d);
  if (shape.type === 'circle') path.arc(shape.cx, shape.cy, shape.r, 0, 2 * Math.PI);
  const [sx, sy] = [(box.width - line) / shape.vb.w, (box.height - line) / shape.vb.h];
  const placed = new Path2D();
  placed.addPath(path, new DOMMatrix([sx, 0, 0, sy, box.x + line / 2 - shape.vb.x * sx, box.y + line / 2 - shape.vb.y * sy]));
  pen.globalAlpha = layer.opacity == null ? 1 : layer.opacity;
  pen.fillStyle = layer.fillColor || '#000000';
  pen.fill(placed);
  pen.lineWidth = line;
  pen.strokeStyle = layer.strokeColor || 'transparent';
  if (line) pen.stroke(placed);
}

/** A picture that doesn't come in time is missing on the badge. */
function loadPicture(address) {
  return new Promise(resolve => {
    if (!address) return resolve();
    const picture = new Image();
    picture.crossOrigin = 'anonymous';
    picture.onload = () => resolve(picture);
    picture.onerror = () => resolve();
    setTimeout(resolve, 2000);
    picture.src = address;
  });
}`;

/** Fills a design with an attendee's data and posts the badge. */
const badgeGeneratorText = `
const DPI = 300;
const registrations = {
  admin_panel: 'Admin', ticket: 'Ticket', api: 'Api', open_registration: 'Open Registration', proposal: 'Abstract',
};
const post = text => (window.ReactNativeWebView || {postMessage: message => parent.postMessage(message, '*')}).postMessage(text);

function badgeText({name, iscustom, htmlType, textValue}, user, answers) {
  const texts = {
    '#event_name': user.eventname,
    '#event_location': user.country,
    '#full_name': user.username,
    '#first_name': user.firstname,
    '#last_name': user.lastname,
    '#company_name': user.company,
    '#designation': user.designation,
    '#registration_type': registrations[user.comesfrom] || 'N/A',
    '#primary_group': user.usercategory.split(',')[0],
    '#ticket_access': user.ticketaccess,
  };
  if (name in texts) return texts[name] || '';
  if (!iscustom || htmlType !== 'input' || !textValue) return '';
  return textValue.replace(/\\{\\{([^]*?)\\}\\}/, (_token, written) => {
    const wanted = written.trim();
    if (wanted === 'interest') return user.interests;
    const field = answers.find(answer => answer.name === wanted || answer.id === wanted) || {};
    const textOf = value => ((field.options || []).find(option => option.value === value) || {}).text || value;
    return [].concat(field.value).map(textOf).join(', ');
  });
}

async function loadFonts(fonts) {
  await Promise.all(Object.entries(fonts).map(async ([name, content]) => {
    try {
      document.fonts.add(await new FontFace(name, 'url(data:font/ttf;base64,' + content.trim() + ')').load());
    } catch {
      delete fonts[name];
    }
  }));
}

async function badgeGenerate(users, template, layersText, responses, fontsText, twosided, reverse, samepage, Y, mirrorY) {
  const read = text => JSON.parse(decodeURI(text) || 'null');
  const [user] = read(users);
  const {badge_size, measurement} = read(template);
  const fonts = JSON.parse(fontsText);
  await loadFonts(fonts);
  const inch = measurement === 'cm' ? 2.54 : 1;
  const [width, height] = badge_size.split('#').map(side => (parseFloat(side) / inch) * 96);
  const answers = read(responses) || [];
  const depth = ({displayOrder, htmlType}) => (displayOrder && htmlType !== 'shape' ? 2000 - displayOrder : 0);
  const layers = read(layersText).filter(layer => layer && !layer.hidden).sort((a, b) => depth(a) - depth(b));
  const inline = content => content && 'data:image/png;base64,' + content;
  const pictures = await Promise.all(layers.map(({htmlType, name, imageValue}) =>
    htmlType === 'image'
      ? loadPicture(name === '#event_logo' ? inline(user.eventicon) : name === '#profil_logo' ? user.userimage : inline(imageValue))
      : undefined));

  const drawSide = pen => layers.forEach((layer, at) => {
    const style = layer.style || {};
    const side = (value, whole) => (typeof value === 'number' ? value / 2 : whole);
    const box = {x: layer.x / 2, y: layer.y / 2, width: side(style.width, width), height: side(style.height, height)};
    pen.save();
    if (layer.htmlType === 'div' || layer.htmlType === 'input') {
      const cut = (style.fontWeight === 'bold' ? 'Bold' : 'Normal') + (style.fontStyle === 'italic' ? 'Italic' : '');
      const family = style.fontFamily + '-' + cut;
      drawText(pen, {...layer, style}, box, badgeText(layer, user, answers), fonts[family] && family);
    } else if (layer.htmlType === 'image' && pictures[at]) {
      clipTo(pen, box, numberOf(layer.radius) / 2);
      pen.drawImage(pictures[at], box.x, box.y, box.width, box.height);
    } else if (layer.htmlType === 'zoominout') {
      drawCode(pen, {style}, box, {'#qr_code': user.userqrstring, '#external_qr_code': user.externalqr}[layer.name]);
    } else if (layer.htmlType === 'shape') {
      drawShape(pen, layer, box);
    }
    pen.restore();
  });

  const makePage = turns => {
    const scale = DPI / 96;
    const canvas = document.createElement('canvas');
    canvas.width = Math.round(width * scale);
    canvas.height = Math.round(height * scale) * turns.length;
    const pen = canvas.getContext('2d');
    pen.fillStyle = '#FFFFFF';
    pen.fillRect(0, 0, canvas.width, canvas.height);
    turns.forEach((isTurned, place) => {
      pen.setTransform(scale, 0, 0, scale, 0, place * Math.round(height * scale));
      pen.save();
      clipTo(pen, {x: 0, y: 0, width, height}, 0);
      if (isTurned) {
        pen.translate(width, height);
        pen.rotate(Math.PI);
      }
      pen.translate(0, (Number(isTurned ? mirrorY : Y) / 2.54) * 96 || 0);
      drawSide(pen);
      pen.restore();
    });
    return canvas;
  };
  // One side of a folded badge stands on its head, so that both can be read when it hangs.
  const turns = twosided === '1' ? [reverse !== '1', reverse === '1'] : [false];
  const pages = samepage === '1' || turns.length === 1 ? [makePage(turns)] : turns.map(isTurned => makePage([isTurned]));
  post(JSON.stringify({type: 'pdfdata', value: await toBase64(writePdf(pages, DPI))}));
}`;

/** The scripts of the page that makes badges as PDF, in the order in which they must run. */
export const pdfScripts = {
  pdfLibraryText,
  dateLibraryText: packageText('dayjs/dayjs.min.js'),
  printHelperText,
  badgeGeneratorText,
  qrLibraryText: packageText('qrcode-generator'),
};
