import type { Source } from '../columns'

export default {
  channel_config: [{ id: 'landing_page', default: 'https://localhost/' }],
} satisfies Source
