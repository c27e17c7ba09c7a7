/*
 * Holds the courses of one training shop, and works out for each its length, placement package and
 * steps of admission. The first part of a shelf name splits the courses into long and short ones,
 * and both `duration` and `fields` compare it with the literal 'Long Term Courses'. Renaming those
 * shelves therefore means changing both comparisons too.
 */
import type { Place, ShopGoods } from '../shop-goods.ts';

/**
 * The order counts: `fields` copies these names one by one into `selection_process`, from
 * counselling to joining.
 */
const steps = ['Counselling', 'Application', 'Aptitude test', 'Interview', 'Offer letter', 'Fee payment', 'Joining'];

/**
 * Months by position: long courses get 9 to 12, the rest 1 to 3. Position 6 gives 9 + 2 = 11 on a
 * long shelf and 1 + 0 = 1 on a short one. Any top category but the long one falls into the second
 * case.
 */
const duration = ({ topCategory, position }: Place) =>
  (topCategory === 'Long Term Courses' ? 9 + position % 4 : 1 + position % 3);

/** Menu and footer search for these courses under another name than their cards show. */
const pgProgram = { tags: ['PG Program'] };

/**
 * The fixed ids belong to the course, not to its place on the shelf, which is why they do not run
 * in order. Keep an id with its course when moving it, and do not use one twice, or a page that
 * opens a course by id will show another.
 */
export const tovrin: ShopGoods = {
  about: 'taught in small groups, with work on real machines from the first week.',
  points: ['Small groups', 'Evening and weekend dates', 'Certificate at the end'],
  question: ['Can I pay in instalments?', 'Yes, in three parts without interest.'],
  brands: ['Tovrin Academy'],
  shelves: {
    'Long Term Courses > Networks and Infrastructure': ['server',
      ['Post Graduate Diploma in IT Infrastructure Management Services', 85000, { id: 13 }],
      ['Diploma in Computer Hardware and Networking', 45000, { id: 16, picture: 'computer' }],
      ['Diploma in Data Centre Operations', 62000], ['Diploma in Network Design', 58000],
      ['Advanced Diploma in Storage Systems', 66000, { soldOut: true }],
    ],
    'Long Term Courses > Cloud': ['cloud',
      ['Post Graduate Diploma in Cloud Engineering', 98000, { id: 14, fields: pgProgram }],
      ['Diploma in Cloud Operations', 72000],
      ['Diploma in Site Reliability', 88000], ['Advanced Diploma in Container Platforms', 79000],
    ],
    'Long Term Courses > Security': ['shield',
      ['Post Graduate Diploma in Cyber Security', 105000, { id: 15, fields: pgProgram }],
      ['Diploma in Security Monitoring', 76000],
      ['Diploma in Digital Forensics', 82000], ['Diploma in Secure Coding', 74000],
    ],
    'Long Term Courses > Software': ['computer',
      ['Diploma in Web Development', 65000], ['Diploma in Software Testing', 52000], ['Diploma in Data Analysis', 69000],
      ['Diploma in Mobile Apps', 68000],
      ['Apprenticeship With a Stipend, a Mentor and a Desk of Your Own in Our Support Centre', 0],
    ],
    'Short Term Courses > Servers': ['server',
      ['Certificate Program In Linux Server Administration', 18000, { id: 19 }],
      ['Certificate Program In Windows Server Administration', 18000, { id: 20 }], ['Shell Scripting in Ten Evenings', 7500],
      ['Backup and Recovery', 9000], ['Mail Server Workshop', 6500], ['Virtual Machines at Work', 10500],
    ],
    'Short Term Courses > Cloud Skills': ['cloud',
      ['Certificate Program in AWS', 22000, { id: 18 }], ['Containers for Beginners', 12000], ['Infrastructure as Code', 14000],
      ['Cloud Cost Control', 8000], ['Serverless Basics', 9500],
    ],
    'Short Term Courses > Network Skills': ['computer',
      ['Structured Cabling', 9500], ['Routing and Switching', 16000], ['Wireless Networks', 11000],
      ['Firewall Basics', 12500, { picture: 'shield' }], ['Computer Assembly and Repair', 8500],
    ],
    'Short Term Courses > Office Skills': ['certificate',
      ['Certificate Program In Soft Skills', 6000, { id: 21 }], ['Spoken English for Work', 5500], ['Interview Practice', 2500],
      ['Spreadsheets for the Office', 4500], ['Presenting With Confidence', 3500], ['Technical Writing', 5000, { picture: null }],
    ],
  },
  // Runs once for a place and builds new objects each time, so products do not share their step
  // records. The months go out as text: a long course at position 5 gets '10'. Only long courses
  // name a placement package.
  fields: place => ({
    course_duration: {
      duration_in_months: String(duration(place)),
      min_course_placement_package: place.topCategory === 'Long Term Courses' ? '3.6 lakh a year' : '',
      what_you_will_learn: `${place.name}: the tools of the trade, how to find a fault, and how to explain it to a customer.`,
    },
    selection_process: steps.map(name => ({ name })),
  }),
};
