// Reads pictures beside the game, one after the other. It gives their pixels as the graphics card
// takes them: to make these from what a browser calls a picture would stop the game for long.
let last = Promise.resolve();
const brush = new OffscreenCanvas(0, 0).getContext("2d", {willReadFrequently: true});
onmessage = ({data: [number, file]}) => last = last.catch(() => {}).then(async () => {
    const picture = await createImageBitmap(file), {width, height} = picture;
    Object.assign(brush.canvas, {width, height});
    brush.drawImage(picture, 0, 0);
    picture.close();
    const pixels = brush.getImageData(0, 0, width, height).data;
    brush.canvas.width = 0;  // or it would keep its memory
    for (let i = 0; i < pixels.length; i += 4) {
        const alpha = pixels[i + 3];
        if (alpha == 255) continue;
        for (let colour = i; colour < i + 3; ++colour)
            pixels[colour] *= alpha / 255;
    }
    postMessage([number, {width, height, pixels}], [pixels.buffer]);
});
