/** Each step's name in a shop's flow. Steps at the same position are shown in this order. */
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

/** The steps that have a position in the flow, from top to bottom. If a name occurs twice, the later entry counts. */
export function stepTable(steps: readonly FlowStep[]): PlacedStep[] {
  return (Object.keys(stepNames) as StepKey[])
    .map((key) => {
      const step = steps.filter(({ step_name }) => step_name?.toUpperCase() === stepNames[key]).at(-1);
      return { key, sequence: step?.sequence ?? 0, label: step?.step_label ?? '' };
    })
    .filter(({ sequence }) => positions.includes(sequence))
    .sort((one, other) => one.sequence - other.sequence);
}
