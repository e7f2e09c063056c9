import * as CommonComponents from './kitMembers';

/** The kit as one table. */
export { CommonComponents };
export default CommonComponents;

export * from './kitMembers';
export { SkeletonOrderDetailsSection } from './skeletons/SkeletonOrderDetailsSection';
export { CustomAlert } from './CustomAlert';
export { customAlertHide, customAlertRef, customAlertShow } from './customAlert';
