/*
 * Builds the runtime trigger that belongs to a trigger definition. The constructor fills a table
 * from definition id to builder function, and Create looks the id up, runs the builder and hands
 * over the parameters. Registration creates no trigger: the instantiator is asked only when Create
 * runs, once for each call. A new kind of trigger needs a definition in the provider and a line in
 * the constructor, or Create throws for it.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Makes the trigger that a definition names.</summary>
public sealed class TriggerFactory
{
    /// <summary>
    /// The key is the id, so a definition is matched by its text alone, whichever object carries
    /// it.
    /// </summary>
    readonly Dictionary<string, Func<RuntimeTriggerBase>> _builders = [];
    readonly IInstantiator _instantiator;

    public TriggerFactory(DefinitionLibrary library, IInstantiator instantiator)
    {
        _instantiator = instantiator;
        // The definitions are read once, here, so the library has to be able to supply them before
        // the factory is constructed.
        var kinds = library.Get<TriggerDefinitionsProvider>();
        // These lines are the sole link between a definition and its class. The two names differ
        // in places, as with OnDeathTrigger and OnHeroDeath, and the compiler checks only that the
        // class is a RuntimeTriggerBase, so a swapped pair would compile and build the wrong
        // trigger. The order of the lines has no effect.
        Register<OnChapterStartTrigger>(kinds.OnChapterStart);
        Register<OnHeroHitTrigger>(kinds.OnHeroHit);
        Register<TargetHpBelowPercentTrigger>(kinds.TargetHpBelowPercent);
        Register<SelfHpBelowPercentSwitchTrigger>(kinds.SelfHpBelowPercentSwitch);
        Register<OnPlayerClearsWaveTrigger>(kinds.OnPlayerClearsWave);
        Register<OnEveryBallsCollectedInBCTrigger>(kinds.OnEveryBallsCollectedInBc);
        Register<OnDeathTrigger>(kinds.OnHeroDeath);
        Register<OnEndBounceCollectTrigger>(kinds.OnEndBcPhase);
        Register<OnFirstAttackPerWaveTrigger>(kinds.OnFirstAttackEachWave);
        Register<OnFirstSuccessfulAttackPerWaveTrigger>(kinds.OnFirstSuccessfulAttackEachWave);
        Register<OnFirstCritPerWaveTrigger>(kinds.OnFirstCritPerWave);
        Register<OnEachKillTrigger>(kinds.OnEachKill);
        Register<EveryXHitsTakenTrigger>(kinds.OnEveryXHitsTaken);
        Register<OnCritTrigger>(kinds.OnCrit);
        Register<OnWaveStartIfOnlyOneEnemyTrigger>(kinds.OnWaveStartOnlyOneEnemy);
        Register<EveryXKillsTrigger>(kinds.OnEveryXKills);
        Register<EveryXAttacksTrigger>(kinds.OnEveryXAttacks);
        Register<OnEachTurnTrigger>(kinds.OnEachTurn);
        Register<EveryXEvasionsTrigger>(kinds.OnEveryXEvasions);
        Register<OnInstantKillTrigger>(kinds.OnInstaKill);
        Register<OnlyOneEnemySwitchTrigger>(kinds.OnlyOneEnemySwitch);
        Register<OnHitDuringFirstXTurnsTrigger>(kinds.HitDuringFirstXTurnsTrigger);
        Register<OnFirstAttackPerWaveVsTargetWithStatTrigger>(kinds.OnFirstAttackPerWaveVsTargetWithStat);
        Register<EnemiesCountAtLeastSwitchTrigger>(kinds.EnemiesCountAtLeastSwitch);
        Register<OnIncomingHitFromAttackerWithStatTrigger>(kinds.OnIncomingHitFromAttackerWithStat);
        Register<SelfHpAbovePercentSwitchTrigger>(kinds.SelfHpAbovePercentSwitch);
        Register<OnFirstIncomingHitPerWaveFromAttackerWithStatTrigger>(kinds.OnFirstIncomingHitPerWaveFromAttackerWithStat);
        Register<OnHeroHitCritTrigger>(kinds.OnHeroHitCrit);
        Register<OnLethalIncomingHitPerWaveTrigger>(kinds.OnLethalIncomingHitPerWaveTrigger);
        Register<TargetHpAbovePercentTrigger>(kinds.TargetHpAbovePercentTrigger);
        Register<EveryXTurnsTrigger>(kinds.OnEveryXTurnsTrigger);
        Register<OnMultiAttackTrigger>(kinds.OnMultiAttackTrigger);
        Register<SelfHpBelowPercentOneShotTrigger>(kinds.SelfHpBelowPercentOneShot);
        Register<OnEpicCardPickedTrigger>(kinds.OnEpicCardPicked);
        Register<OnSpecificWaveTrigger>(kinds.OnSpecificWave);
        Register<OnExperienceBallDroppedTrigger>(kinds.OnExperienceBallDroppedTrigger);
        Register<OnExtraSkillCardPickedTrigger>(kinds.OnExtraSkillCardPickedTrigger);
        Register<OnWaveStartTrigger>(kinds.OnWaveStartTrigger);
        Register<OnExperienceBallsChangedTrigger>(kinds.OnExperienceBallsChanged);
        Register<OnExperienceBallsOnFloorChangedTrigger>(kinds.OnExperienceBallsOnFloorChanged);
        Register<OnSkillCardPickedTrigger>(kinds.OnSkillCardPickedTrigger);
        Register<OnPlayerClearsWaveOrSubWaveTrigger>(kinds.OnPlayerClearsWaveOrSubWave);
        Register<OnWaveOrSubWaveStartTrigger>(kinds.OnWaveOrSubWaveStart);
        Register<OnKillTargetWithStatTrigger>(kinds.OnKillTargetWithStatTrigger);
        Register<BankedBallsAtLeastSwitchTrigger>(kinds.BankedBallsAtLeastSwitch);
        Register<OnRevivedTrigger>(kinds.OnRevived);
    }

    /// <summary>The trigger has its parameters, but no unit yet, and listens to nothing.</summary>
    public RuntimeTriggerBase Create(TriggerDefinition def, List<SerializableMetaStatModifier> runtimeParams)
    {
        ArgumentNullException.ThrowIfNull(def);
        // An unknown id gives a null builder, the call is skipped, and the null falls through to
        // the exception, which names the id.
        var trigger = _builders.GetValueOrDefault(def.GetDefinitionId())?.Invoke()
            ?? throw new InvalidOperationException($"No trigger builder registered for '{def.GetDefinitionId()}'.");
        // The list is passed on as it came, with no check here.
        trigger.SetRuntimeParams(runtimeParams);
        return trigger;
    }

    /// <summary>
    /// Add throws on an id that is already present, so two definitions with the same id stop the
    /// construction instead of one silently replacing the other. The lambda keeps T for later and
    /// reads the instantiator when it is invoked.
    /// </summary>
    void Register<T>(TriggerDefinition def) where T : RuntimeTriggerBase =>
        _builders.Add(def.GetDefinitionId(), () => _instantiator.Create<T>());
}
