import fs from 'node:fs';
import { fileURLToPath } from 'node:url';
import { JSDOM, VirtualConsole } from 'jsdom';

/** The pages of web views that lie on the phone itself run for real; those of the web are only noted. */
export const createWebPages = ({ fire, diary }) => {
  const open = new Map();

  const load = async (node, address) => {
    const file = fileURLToPath(address.split('?')[0]);
    const tell = (data) =>
      fire(node, 'topMessage', { data, url: address, title: '', canGoBack: false, canGoForward: false });
    const dom = new JSDOM(fs.readFileSync(file, 'utf8'), {
      url: address,
      runScripts: 'dangerously',
      resources: 'usable',
      pretendToBeVisual: true,
      virtualConsole: new VirtualConsole().on(
        'jsdomError',
        ({ message, detail }) =>
          /^Not implemented/.test(message) ||
          diary.noteProblem(`page ${address}: ${detail?.message ?? message}`),
      ),
      beforeParse: (window) => {
        window.ReactNativeWebView = { postMessage: tell };
        // Two things that browsers do and this engine doesn't: messages name their sender, and frames that are taken
        // away say goodbye.
        window.postMessage = (data) =>
          setTimeout(() =>
            window.dispatchEvent(new window.MessageEvent('message', { data, source: window })),
          );
        const { remove } = window.Element.prototype;
        window.HTMLIFrameElement.prototype.remove = function removeFrame() {
          this.contentWindow?.dispatchEvent(new window.Event('pagehide'));
          remove.call(this);
        };
        window.eval(node.props.injectedJavaScriptBeforeContentLoaded ?? '');
      },
    });
    open.set(node.tag, dom.window);
  };

  return {
    show: (node, address) => {
      diary.requests.push(`page ${address}`);
      if (address.startsWith('file:')) load(node, address);
    },
    run: (node, script) => open.get(node.tag)?.eval(script),
    /** A web view that goes takes its page along, without a word. */
    close: (tag) => {
      open.get(tag)?.close();
      open.delete(tag);
    },
    /** What was opened last. */
    getPage: () => [...open.values()].at(-1),
  };
};
