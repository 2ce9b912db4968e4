import type { Make } from '#content/make';

/** The models of this build are whole files, so the two packed files that the start looks into hold nothing. */
const make: Make = async (out) => {
  const table = '{}';
  await out.write('lmatfile.json', '{}');
  await out.write(
    'lmlanifile.bin',
    Buffer.concat([Buffer.from(Uint32Array.of(table.length).buffer), Buffer.from(table)]),
  );
};
export default make;
