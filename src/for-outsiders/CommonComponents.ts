/*
 * Offers the kit's members both as one object and as separate named exports, together with a few
 * extra pieces.
 */
import * as CommonComponents from './kitMembers';

/** The kit as one table. */
export { CommonComponents };
export default CommonComponents;

export * from './kitMembers';
export { SkeletonOrderDetailsSection } from '#/ui/skeletons/SkeletonOrderDetailsSection';
export { CustomAlert } from '#/ui/CustomAlert';
export { customAlertHide, customAlertRef, customAlertShow } from '#/ui/customAlert';
