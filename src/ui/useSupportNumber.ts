import { useEffect, useState } from 'react';
import { getSupportContactNumber } from '@/core/utility/getSupportContactNumber';

/** The number of the support desk; empty until it is known. */
export function useSupportNumber(): string {
  const [number, setNumber] = useState('');
  useEffect(() => void getSupportContactNumber().then(setNumber), []);
  return number;
}
