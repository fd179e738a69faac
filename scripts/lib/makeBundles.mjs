/** The bundler begins when somebody asks. Whoever opens the page should not be the one who waits. */
export const makeBundles = async (page, appUrl) => {
  for (const [, address] of page.matchAll(/<script src="([^"]+)"/g)) {
    const answer = await fetch(new URL(address.replaceAll('&amp;', '&'), appUrl));
    await answer.arrayBuffer();
  }
};
