import { ScreenBaseStore } from '@/core/stores/ScreenBaseStore';

/** The frame's state of the older help page. */
export class HelpScreenStore extends ScreenBaseStore {}
