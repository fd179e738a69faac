import { journalStore } from '@/platform/journalStore/journalStore';
import { createMemoryJournal } from '@/platform/journalStore/memoryJournal';
import type { JournalStore } from '@/platform/journalStore/types';
import { wasWriteRefused } from './refusedWrites';

let keeper: JournalStore = journalStore;

/** Where unsent work lies until the service has it. */
export const getJournalKeeper = (): JournalStore => keeper;

/** Does unsent work outlive the page? Not where the browser keeps nothing for it, nor on a device that is full. */
export const isWorkKeptOnDevice = (): boolean => keeper === journalStore && !wasWriteRefused();

/** For starts that may leave nothing on the device: the same person finds the work again, as long as the page is there. */
export const keepJournalInPage = (): void => {
  keeper = createMemoryJournal();
};
