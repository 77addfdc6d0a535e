export default (
  <sprite name="RewardCell" w={100} h={100} frame="Textures/UI/cell">
    <label name="Count" y={-40} text="1" size={22} />
  </sprite>
)
