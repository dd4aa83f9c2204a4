// Makes one typeface of a variable one that its package keeps in slices: in one weight, with the characters of GB 2312.
// Signs are left out: they stand in the middle of their squares there, which only Taiwan and Hong Kong are used to.
// node join-font.cjs FOLDER WEIGHT OUT.ttf, in the folder that has the packages
const { readdirSync, readFileSync, writeFileSync } = require("node:fs");
const packages = require("node:module").createRequire(process.cwd() + "/");
const { createFont } = packages("fonteditor-core");
const subset = packages("subset-font");

const [folder, weight, out] = process.argv.slice(2);
const decoder = new TextDecoder("gb2312");
let characters = "";
for (let row = 0xb0; row < 0xf8; row++)
    for (let cell = 0xa1; cell < 0xff; cell++) characters += decoder.decode(Uint8Array.of(row, cell));

async function join() {
    let font;
    for (const file of readdirSync(folder).sort()) {
        const slice = await subset(readFileSync(`${folder}/${file}`), characters, { targetFormat: "sfnt", variationAxes: { wght: +weight } });
        const part = createFont(slice, { type: "ttf" });
        if (!font) font = part;
        else font.get().glyf.push(...part.get().glyf.slice(1)); // the first is the box for what is missing
    }
    writeFileSync(out, font.write({ type: "ttf", toBuffer: true }));
}

join();
