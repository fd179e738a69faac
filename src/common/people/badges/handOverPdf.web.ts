/** Long enough for the browser to have read it. */
const KEPT_FOR = 60_000;

/** Saves a file as a download. */
export const handOverPdf = async (content: ArrayBuffer, fileName: string): Promise<void> => {
  const address = URL.createObjectURL(new Blob([content], { type: 'application/pdf' }));
  const link = document.createElement('a');
  link.href = address;
  link.download = fileName;
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), KEPT_FOR);
};
