// Decodes pictures in the background, one after another, into pixels that the graphics card takes as they
// are. A browser's own image would be converted on its way to the card, and hold up the game.
let last = Promise.resolve();
const brush = new OffscreenCanvas(0, 0).getContext("2d", {willReadFrequently: true});
onmessage = ({data: [number, file]}) => last = last.catch(() => {}).then(async () => {
    const picture = await createImageBitmap(file), {width, height} = picture;
    const strips = [], rows = Math.ceil(1e6 / (4 * width));  // whole, a picture would take three times the memory
    for (let top = 0; top < height; top += rows) {
        Object.assign(brush.canvas, {width, height: Math.min(rows, height - top)});
        brush.drawImage(picture, 0, -top);
        const pixels = brush.getImageData(0, 0, width, brush.canvas.height).data;
        for (let i = 0; i < pixels.length; i += 4) {
            const alpha = pixels[i + 3];
            if (alpha == 255) continue;
            for (let colour = i; colour < i + 3; ++colour)
                pixels[colour] *= alpha / 255;
        }
        strips.push(pixels);
    }
    picture.close();
    brush.canvas.width = 0;  // or it would keep its memory
    postMessage([number, {width, height, strips}], strips.map(it => it.buffer));
});
