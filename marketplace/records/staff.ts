export interface StaffMember {
  id: number;
  employerId: number;
  name: string;
  phone_no: string;
  email?: string;
}

export interface StaffPayment {
  id: number;
  staff: number;
  date: string;
  amount: string;
  description: string;
}

export interface Attendance {
  id: number;
  staff: number;
  staff_name: string;
  /** 0 absent, 1 present, 2 works from home, 3 holiday */
  status: number;
  date: string;
}
