import { useState } from 'react';
import { TopUpCount, type TopUpItem } from '@/stores/plans/topUp';

/** How many of the item are chosen, for an observer. The item is the one of the first drawing. */
export const useTopUpItem = (item: TopUpItem): TopUpCount => useState(() => new TopUpCount(item))[0];
