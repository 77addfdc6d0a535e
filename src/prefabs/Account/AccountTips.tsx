import { AccountTips } from '#app/account/AccountTips'
import { Widget } from '#engine'
import { Heading, Pill } from '#prefabs/kit'

export default (
  <node name="AccountTips" w={750} h={1334}>
    <Widget left={0} right={0} top={0} bottom={0} />
    <AccountTips />
    <Pill name="Tips" y={60} w={500} h={62}>
      <Heading name="Label" on="bare" w={450} h={40} size={30} color="#FFF4DE" overflow="shrink" />
    </Pill>
  </node>
)
