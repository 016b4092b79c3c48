import { useState } from 'react';
import { TopUpCount, type TopUpItem } from '@/stores/plans/topUp';

/** The chosen quantity of a top-up item. Later changes of `item` are ignored. */
export const useTopUpItem = (item: TopUpItem): TopUpCount => useState(() => new TopUpCount(item))[0];
