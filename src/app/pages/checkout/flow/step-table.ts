/** The steps by their names in a shop's flow. Two at one position stand in this order. */
const stepNames = {
  customer: 'CUSTOMER',
  delivery: 'DELIVERY',
  shipping: 'SHIPPING',
  orderinfo: 'REVIEW',
  payment: 'PAYMENT',
} as const;

export type StepKey = keyof typeof stepNames;

export const positions = [1, 2, 3, 4, 5];

export interface PlacedStep {
  readonly key: StepKey;
  readonly sequence: number;
  readonly label: string;
}

export interface FlowStep {
  readonly step_name?: string;
  readonly step_label?: string;
  readonly sequence?: number;
}

/** The steps that a flow places, top to bottom. Of two with one name the later counts. */
export function stepTable(steps: readonly FlowStep[]): PlacedStep[] {
  return (Object.keys(stepNames) as StepKey[])
    .map((key) => {
      const step = steps.filter(({ step_name }) => step_name?.toUpperCase() === stepNames[key]).at(-1);
      return { key, sequence: step?.sequence ?? 0, label: step?.step_label ?? '' };
    })
    .filter(({ sequence }) => positions.includes(sequence))
    .sort((one, other) => one.sequence - other.sequence);
}
