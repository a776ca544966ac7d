// How large a control is in its sprite. edge: this much from each side keeps its size and the rest is stretched; without it the
// whole sprite is scaled. margin: outline and shadow around the control.
export const whole = (width, height, margin = 0) => ({size: [width, height], margin});
export const sliced = (width, height, edge, margin = 0) => ({size: [width, height], edge, margin});
