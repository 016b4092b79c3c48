/*
 * Supplies the job form with cities, default values and visible fields, mostly from fixed tables
 * chosen by the city, sector or title in the request. Missing or unknown input generally leads to
 * a fallback rather than an error. Only the form leads are written to the marketplace state.
 */
import { Hono } from 'hono';
import type { Marketplace } from '../marketplace';
import { cityMapping, localitiesOf, subCityOf } from '../records/cities';
import { findTitle, ofSector } from '../records/jobCatalogue';
import { jobFormMaps } from '../records/jobFormMaps';

/** Questions that the job form only asks in some cities. */
const experiments: Record<string, string[]> = {
  mumbai: ['availability_day_time'],
  delhi: ['availability_days'],
  jaipur: ['whatsapp_updates'],
};

/** Cities in which the job form doesn't ask how far away candidates may live. */
const smallCities = ['nagpur'];

/** Lookups of the job form. They need no sign-in, because new employers post a job before they have an account. */
export const jobFormLookups = (marketplace: Marketplace) =>
  new Hono()
    .get('/api/employerapp/v4/configuration/city-mapping', (c) => c.json(cityMapping))
    .get('/api/employer/jobposting/get-locations', (c) => c.json(localitiesOf(c.req.query('city') ?? '')))
    .post('/api/employer/jobposting/get-sub-city', async (c) => {
      const { location } = await c.req.json<{ location?: string }>();
      return c.json({ sub_city: subCityOf(location ?? '') });
    })
    .post('/api/employer/jobposting/jobpostconfiguration', async (c) => {
      const { city } = await c.req.json<{ city?: string }>();
      // The city must match a key exactly, in lower case: `mumbai` gives `availability_day_time`,
      // and a city without an entry gives an empty list.
      return c.json({ experiments: experiments[city ?? ''] ?? [] });
    })
    .post('/api/employer/jobposting/get-sector-ideal-config', async (c) => {
      const { city, sector, job_title } = await c.req.json<{ city: string; sector?: string; job_title?: string }>();
      // A known job title takes precedence over the sector, whose first title is the fallback. If
      // neither is found, `known` is undefined and the salary range below becomes 12000 to 20000.
      const known = findTitle(job_title) ?? ofSector(sector ?? '')[0];
      // For `nagpur` the condition is false, and spreading `false` adds nothing, so
      // `jobLocationFilter` is absent from the answer instead of being empty.
      return c.json({
        details: {
          jobQualification: 'tenth',
          jobEnglish: '2',
          jobExperience: '0_6_months',
          jobGender: 'both',
          ...(!smallCities.includes(city) && { jobLocationFilter: '10' }),
          jobSalary: { min_salary: known?.salary[0] ?? 12000, max_salary: known?.salary[1] ?? 20000 },
        },
      });
    })
    .get('/api/employer/jobposting/get-profile-config', (c) => {
      // Only the exact value `graduate` shows the fields for degree and industry. No field is
      // mandatory in either case.
      const isSkilled = c.req.query('qualification') === 'graduate';
      const section = (is_visible: boolean) => ({ is_visible, is_mandatory: false });
      return c.json({
        fields: {
          age: section(true),
          language: section(true),
          asset: section(true),
          degree_and_specialization: section(isSkilled),
          work_industry: section(isSkilled),
          certification: section(false),
        },
      });
    })
    .post('/api/employer/save-form-lead', async (c) => {
      marketplace.state.formLeads.push(await c.req.json());
      // The lead number is the list's length after the push, so it starts at 1.
      return c.json({ lead: marketplace.state.formLeads.length });
    })
    .get('/webconfig/:name', (c) => {
      // The requested name must begin with a key followed by a dot, and whatever follows is
      // ignored. A key `a` therefore matches `a.1.json` but not `ab.json`.
      const name = Object.keys(jobFormMaps).find((start) => c.req.param('name').startsWith(`${start}.`));
      return name ? c.json(jobFormMaps[name] as object) : c.json({ error: 'There is no such file' }, 404);
    });
