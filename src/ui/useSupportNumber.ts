import { useEffect, useState } from 'react';
import { getSupportContactNumber } from '@/core/utility/getSupportContactNumber';

/** The phone number of the support desk, or "" while it is loading. */
export function useSupportNumber(): string {
  const [number, setNumber] = useState('');
  useEffect(() => void getSupportContactNumber().then(setNumber), []);
  return number;
}
