import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';

/** Page frame state of the older help page. */
export class HelpScreenStore extends ScreenBaseStore {}
