/*
 * Gives code a named property for each trigger definition, so that a trigger can be referred to
 * without spelling out its id. The properties are init-only: they are filled while the object is
 * being set up, and ordinary code can't reassign them later. TriggerDefinition declares nothing of
 * its own, so no threshold or count is kept here; GearTriggerEffectEntry carries such numbers
 * beside its trigger, in TriggerParams.
 */
using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Gear;

/// <summary>Every kind of trigger by name; "Bc" is the ball-board phase of a battle.</summary>
public sealed class TriggerDefinitionsProvider : Definition
{
    public TriggerDefinition OnChapterStart { get; init; }
    public TriggerDefinition OnHeroHit { get; init; }
    public TriggerDefinition TargetHpBelowPercent { get; init; }
    /// <summary>
    /// A separate definition from SelfHpBelowPercentOneShot, so an effect entry set to one doesn't
    /// refer to the other.
    /// </summary>
    public TriggerDefinition SelfHpBelowPercentSwitch { get; init; }
    public TriggerDefinition OnPlayerClearsWave { get; init; }
    public TriggerDefinition OnEveryBallsCollectedInBc { get; init; }
    public TriggerDefinition OnHeroDeath { get; init; }
    public TriggerDefinition OnEndBcPhase { get; init; }
    public TriggerDefinition OnFirstAttackEachWave { get; init; }
    /// <summary>
    /// Kept apart from OnFirstAttackEachWave; choose between them on purpose, as both have the same
    /// type and the compiler won't notice a swap.
    /// </summary>
    public TriggerDefinition OnFirstSuccessfulAttackEachWave { get; init; }
    public TriggerDefinition OnFirstCritPerWave { get; init; }
    public TriggerDefinition OnEachKill { get; init; }
    public TriggerDefinition OnEveryXHitsTaken { get; init; }
    public TriggerDefinition OnCrit { get; init; }
    public TriggerDefinition OnWaveStartOnlyOneEnemy { get; init; }
    /// <summary>
    /// The X is not fixed by this property, so two effect entries can share the definition and
    /// still differ in their TriggerParams.
    /// </summary>
    public TriggerDefinition OnEveryXKills { get; init; }
    public TriggerDefinition OnEveryXAttacks { get; init; }
    public TriggerDefinition OnEachTurn { get; init; }
    public TriggerDefinition OnEveryXEvasions { get; init; }
    public TriggerDefinition OnInstaKill { get; init; }
    public TriggerDefinition OnlyOneEnemySwitch { get; init; }
    public TriggerDefinition HitDuringFirstXTurnsTrigger { get; init; }
    public TriggerDefinition OnFirstAttackPerWaveVsTargetWithStat { get; init; }
    public TriggerDefinition EnemiesCountAtLeastSwitch { get; init; }
    public TriggerDefinition OnIncomingHitFromAttackerWithStat { get; init; }
    public TriggerDefinition SelfHpAbovePercentSwitch { get; init; }
    public TriggerDefinition OnFirstIncomingHitPerWaveFromAttackerWithStat { get; init; }
    public TriggerDefinition OnHeroHitCrit { get; init; }
    public TriggerDefinition OnLethalIncomingHitPerWaveTrigger { get; init; }
    /// <summary>
    /// The suffix Trigger, found on only some names, marks no difference in type from the
    /// properties without it.
    /// </summary>
    public TriggerDefinition TargetHpAbovePercentTrigger { get; init; }
    public TriggerDefinition OnEveryXTurnsTrigger { get; init; }
    public TriggerDefinition OnMultiAttackTrigger { get; init; }
    public TriggerDefinition SelfHpBelowPercentOneShot { get; init; }
    public TriggerDefinition OnEpicCardPicked { get; init; }
    public TriggerDefinition OnSpecificWave { get; init; }
    public TriggerDefinition OnExperienceBallDroppedTrigger { get; init; }
    public TriggerDefinition OnExtraSkillCardPickedTrigger { get; init; }
    public TriggerDefinition OnWaveStartTrigger { get; init; }
    public TriggerDefinition OnExperienceBallsChanged { get; init; }
    public TriggerDefinition OnExperienceBallsOnFloorChanged { get; init; }
    public TriggerDefinition OnSkillCardPickedTrigger { get; init; }
    /// <summary>
    /// Stands beside OnPlayerClearsWave as its own definition, so code that handles one must name
    /// the other as well to cover both.
    /// </summary>
    public TriggerDefinition OnPlayerClearsWaveOrSubWave { get; init; }
    public TriggerDefinition OnWaveOrSubWaveStart { get; init; }
    public TriggerDefinition OnKillTargetWithStatTrigger { get; init; }
    public TriggerDefinition BankedBallsAtLeastSwitch { get; init; }
    public TriggerDefinition OnRevived { get; init; }
}
