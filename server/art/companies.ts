import {things} from './things';

/** Colour and sign of each exhibitor and sponsor. */
export const brands: Record<string, {name: string; colour: string; sign: string}> = {
  x1301: {name: 'Tarline Ropes', colour: '#8a5a2b', sign: things.coil('#b9803f')},
  x1302: {name: 'Northwind Rigging', colour: '#26415c', sign: things.knot('#3e6a94')},
  x1303: {name: 'Loft & Line', colour: '#a8483c', sign: things.sailboat('#a8483c', '#efc7ae')},
  x1304: {name: 'Pine & Kiln', colour: '#3b3a36', sign: things.tin('#54503f')},
  x1305: {name: 'Slipway Nine', colour: '#0b6e8a', sign: things.dinghy('#0b6e8a')},
  x1306: {name: 'Keel & Co', colour: '#2d5a45', sign: things.anchor('#2d5a45')},
  x1307: {name: 'Cork & Copper', colour: '#a65a2e', sign: things.nails('#b8693a')},
  x1308: {name: 'Estuary Lab', colour: '#2b7a78', sign: things.buoy('#2b7a78')},
  x1309: {name: 'Fjordworks', colour: '#34508a', sign: things.ferry('#34508a')},
  x1310: {name: 'Lantern House', colour: '#a87412', sign: things.lamp('#c48a1c')},
  x1311: {name: 'True North Compasses', colour: '#7a2f3a', sign: things.compass('#9c4150')},
  x1312: {name: 'River School', colour: '#3f7d3c', sign: things.dinghy('#57994f')},
  x1313: {name: 'Saltcellar Kitchen', colour: '#b5473c', sign: things.mug('#b5473c')},
  x1314: {name: 'Maritime Archive', colour: '#44546a', sign: things.sextant('#44546a')},
  x1315: {name: 'Gull & Sons', colour: '#0f6f7d', sign: things.gull('#0f6f7d')},
  x1316: {name: 'The Floating Bookshop', colour: '#2f6b4f', sign: things.ferry('#2f6b4f')},
  x1317: {name: 'Deepwater Diving', colour: '#1e3f66', sign: things.anchor('#1e3f66')},
  y1401: {name: 'Bluecrane Energy', colour: '#1f63a8', sign: things.turbine('#4a8fd0')},
  y1402: {name: 'Port of Lisbon', colour: '#16324a', sign: things.crane('#16324a')},
  y1403: {name: 'Tidewell', colour: '#0d7f86', sign: things.buoy('#0d7f86')},
  y1404: {name: 'Oak & Anchor', colour: '#5c4322', sign: things.anchor('#5c4322')},
  y1405: {name: 'Saltwind Coffee', colour: '#6b3f26', sign: things.mug('#8a5a3c')},
  y1406: {name: 'Friends of the Old Dock', colour: '#9a3d52', sign: things.bollard()},
};
