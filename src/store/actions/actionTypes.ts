/** Every action type of the registry under its own name. The compiler refuses a name that two tables define. */
export * from './generalActionTypes';
export * from './memberActionTypes';
export { ProfilesActionTypes } from './profilesActionTypes';
export * from './superAdminActionTypes';
export { TimelineActionsActionTypes } from './timelineActionsActionTypes';
