import assert from 'node:assert/strict';

/** Pages with fields, and what opens the field where the page alone doesn't show it. */
const PAGES = [
  ['logged/home/scanner', /^Scan the code$/],
  ['logged/home/suggest-content'],
  ['logged/profile'],
  ['logged/home/chatbot'],
  ['logged/home/search'],
  ['logged/rankings/capsule', /Choose a capsule/],
];

/** Nobody has to type into a field that lies behind the keyboard. */
export default async ({ start }) => {
  const phone = await start();
  await phone.signIn();
  const covered = [];
  for (const [address, opener] of PAGES) {
    await phone.openLink(address);
    if (opener) await phone.tap(opener);
    await phone.waitFor(() => phone.findFields().length, `a field at ${address}`);
    await phone.settle();
    for (const { node, props } of phone.findFields())
      if (!(await phone.canSeeTyping(node.tag)))
        covered.push(`${address}: ${props.accessibilityLabel ?? props.placeholder}`);
  }
  assert.deepEqual(covered, []);
};
