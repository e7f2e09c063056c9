/** The components of ordering that screens share. */
export { CategoryButton } from '#/ui/CategoryButton';
