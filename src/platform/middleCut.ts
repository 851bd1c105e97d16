interface Size {
  width: number;
  height: number;
}

/** The largest part in the middle of a picture that has the shape of `target`. */
export function middleCut({width, height}: Size, target: Size) {
  const scale = Math.min(width / target.width, height / target.height);
  const cut = {width: Math.round(target.width * scale), height: Math.round(target.height * scale)};
  return {...cut, x: Math.floor((width - cut.width) / 2), y: Math.floor((height - cut.height) / 2)};
}
