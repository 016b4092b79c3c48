export { SvgIcon } from './SvgIcon';
