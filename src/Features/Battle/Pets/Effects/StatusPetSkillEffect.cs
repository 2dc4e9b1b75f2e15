namespace Brimvale.Features.Battle.Units;

/// <summary>
/// Puts a state on the hero, which may outlast a wave. A battle saves nothing of him but his stats, so its remaining turns are noted there.
/// </summary>
public abstract class StatusPetSkillEffect : BasePetSkillEffect
{
    protected Template _effectPrefab;

    /// <summary>The stacks of one application.</summary>
    protected abstract StatAttribute Stacks { get; }

    Stat TurnsLeft => Owner.Stats.GetStat($"{_effectPrefab.Address}-turns");

    public override void Initialize(UnitBehaviour unitOwnerBehaviour, PetBehaviour petBehaviour)
    {
        base.Initialize(unitOwnerBehaviour, petBehaviour);
        Owner.OnTurnEnded += NoteTurnsLeft;

        // Nobody's, for one that the hero had just given himself would last a turn longer.
        if (TurnsLeft.Value > 0) Apply((int)TurnsLeft.Value, source: null);
    }

    public override void ActivationStarted() => Apply((int)Stat(Stacks), Hero);

    protected abstract StatusEffectParameters CreateParameters(int stacks);

    void Apply(int stacks, AttackableBehaviour? source) =>
        Hero.StatusEffects.AddStatusEffect(_effectPrefab, CreateParameters(stacks), source);

    void NoteTurnsLeft()
    {
        var state = Hero.StatusEffects.GetEffect(Hero.StatusEffects.GetEffectType(_effectPrefab));
        TurnsLeft.BaseValue = state is { WavePermanentEffect: false } ? state.StackCount : 0;
    }
}
