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
export default async ({ start, device }) => {
  const phone = await start();
  await phone.signIn();
  const covered = [];
  const check = async (tag, address) => {
    const find = () => phone.tree.getLayout().boxes.get(tag);
    if (!find()) return;
    phone.views.focus(find().node);
    await phone.sleep(500);
    const box = find();
    if (!box) return;
    // This library's views move by themselves; their animation runs in the phone, not here.
    let isMoved = false;
    for (let one = box; one; one = one.parent) isMoved ||= /KeyboardController/.test(one.node.viewName);
    const end = device.height - phone.views.getKeyboardHeight();
    const name = box.props.accessibilityLabel ?? box.props.placeholder;
    if (!isMoved && box.page.y + box.page.height > end + 1) covered.push(`${address}: ${name}`);
    phone.views.blur();
  };
  for (const [address, opener] of PAGES) {
    await phone.openLink(address);
    if (opener) await phone.tap(opener);
    await phone.waitFor(() => phone.findFields().length, `a field at ${address}`);
    await phone.settle();
    for (const { node } of phone.findFields()) await check(node.tag, address);
  }
  assert.deepEqual(covered, []);
};
