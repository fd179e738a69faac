import type { BackOfficeState } from '../backOfficeState';
import { getColumnsForReport, getPreparedColumns } from './interfaceContextSelectors';
import { getDataMemberColumnNames } from './signIn';

/** The columns of a report by which its users can be told apart: what the organisation itself knows of them. */
export const getSegmentationColumns = (
  state: BackOfficeState,
  contextKey: string,
  reportName: string,
): readonly string[] =>
  getPreparedColumns(getColumnsForReport(state, contextKey, reportName), getDataMemberColumnNames(state));
