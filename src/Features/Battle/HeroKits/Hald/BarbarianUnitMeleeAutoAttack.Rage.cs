/*
 * Holds the state of the rage and the stat modifiers that come with it. HitTarget raises one of
 * the two counts and calls UpdateRageState, which starts the rage when the charge is full and ends
 * it when enough rage blows are done. The counts live in the unit's stats, while IsInRage is
 * worked out from the charge in Initialize. The charge stays full throughout a rage, and
 * DisableRage clears both counts together.
 */
using Brimvale.Engine.Effects;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Hald;

// The rage: its two counts and what it adds to his stats.
public sealed partial class BarbarianUnitMeleeAutoAttack
{
    const string BarabarianRageAttackModifierSource = "Barabarian Rage Attack";
    const string BarabarianRageLifestealModifierSource = "Barabarian Rage Lifesteal";
    const string BarabarianRageCritChanceModifierSource = "Barabarian Rage Crit Chance";
    const string IncrementalAxeDamageModifierSource = "Barabarian Incremental Axe Damage";

    // The counts are stats, so that they are saved with the modifiers that belong to them.
    const string ChargedPointsStat = "BarbarianChargedRagePoints";
    const string AttacksDoneStat = "BarbarianRageAttacksDone";

    InGameEventsContainer _inGameEventsContainer;
    Effect? _flames;

    public event Action<bool> OnRageStateChanged = delegate { };

    public event Action<int> OnRageChargedPointsUpdate = delegate { };

    public event Action<int> OnRageAttacksDoneUpdate = delegate { };

    public bool IsInRage { get; private set; }

    public int ChargedRagePoints
    {
        get => (int)Unit.GetStat(ChargedPointsStat, 0);
        private set => Unit.Stats.SetAttribute(ChargedPointsStat, value);
    }

    public int RageAttacksDone
    {
        get => (int)Unit.GetStat(AttacksDoneStat, 0);
        private set => Unit.Stats.SetAttribute(AttacksDoneStat, value);
    }

    static StatAttribute[] RageBonuses => [SA.BarbarianRageAttack, SA.BarbarianRageAttackLifesteal, SA.BarbarianRageAttackAddedCritChance];

    void Construct(InGameEventsContainer events) => _inGameEventsContainer = events;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        // A bonus that changes in the middle of a rage takes effect at once, because its modifiers
        // are built afresh.
        foreach (var bonus in RageBonuses) unit.WatchStat(bonus, _ => ApplyRageModifiers());
        // Fewer required points can start a rage without another blow: with 3 points charged, a
        // drop from 4 to 3 is enough.
        unit.WatchStat(SA.BarbarianRageAttackRequiredPointsCount, _ => UpdateRageState());
        _inGameEventsContainer.OnLevelCleared += DisableRage;
        Owner.OnDeath += _ => ShowFlames();
        Owner.OnRevive += _ => ShowFlames();

        // A full charge means a rage was under way, since it is not cleared when one starts.
        // Setting the flag directly, not through EnableRage, avoids the start effect, sound, card
        // flashes and event.
        IsInRage = ChargedRagePoints >= GetRageChargePoints();
        ApplyRageModifiers();
        ShowFlames();
    }

    /// <summary>The calm blows that bring on a rage.</summary>
    public int GetRageChargePoints() => Math.Max((int)Unit.GetStat(SA.BarbarianRageAttackRequiredPointsCount), 1);

    /// <summary>The blows that a rage lasts.</summary>
    public int GetRageDuration() => Math.Max((int)Unit.GetStat(SA.BarbarianRageAttackDuration), 1);

    /// <summary>
    /// The events container would otherwise go on calling DisableRage on a destroyed component.
    /// </summary>
    protected override void OnDestroyed() => _inGameEventsContainer.OnLevelCleared -= DisableRage;

    void UpdateRageState()
    {
        // With a duration of 3, the third rage blow makes the count 3 and ends the rage. One call
        // makes at most one switch.
        if (IsInRage && RageAttacksDone >= GetRageDuration()) DisableRage();
        else if (!IsInRage && ChargedRagePoints >= GetRageChargePoints()) EnableRage();
    }

    void EnableRage()
    {
        IsInRage = true;
        ApplyRageModifiers();
        Owner.PlayEffect(_rageStartFX);
        _audio.PlaySfx(_rageSFX);
        ShowFlames();
        foreach (var bonus in RageBonuses) Unit.FlashCards(bonus);
        OnRageStateChanged(true);
    }

    void DisableRage()
    {
        (IsInRage, ChargedRagePoints, RageAttacksDone) = (false, 0, 0);
        // IsInRage is already false here, so this only removes the three bonuses. The piled-up axe
        // damage has a source of its own and needs the separate removal below.
        ApplyRageModifiers();
        Unit.Stats.RemoveAllModifiersFromSource(SA.Attack, IncrementalAxeDamageModifierSource);
        ShowFlames();
        // The events come last, so that listeners who read the flag and counts find the calm
        // state.
        OnRageChargedPointsUpdate(0);
        OnRageAttacksDoneUpdate(0);
        OnRageStateChanged(false);
    }

    void ApplyRageModifiers()
    {
        Apply(SA.Attack, SA.BarbarianRageAttack, StatModType.PercentAdd, BarabarianRageAttackModifierSource);
        Apply(SA.LifeSteal, SA.BarbarianRageAttackLifesteal, StatModType.Flat, BarabarianRageLifestealModifierSource);
        Apply(SA.CritChance, SA.BarbarianRageAttackAddedCritChance, StatModType.Flat, BarabarianRageCritChanceModifierSource);

        void Apply(StatAttribute stat, StatAttribute by, StatModType type, string source)
        {
            // Removing by source before adding makes repeated calls harmless: each bonus is
            // present once in a rage and not at all outside it.
            Unit.Stats.RemoveAllModifiersFromSource(stat, source);
            if (IsInRage) Unit.Stats.AddModifier(stat, Unit.GetStat(by), type, source);
        }
    }

    void AddIncrementalBulletDamageModifier()
    {
        var bonus = Unit.GetStat(SA.BarabarianIncrementalAxeDamage);
        if (bonus <= 0) return;

        // Nothing is removed first, so each calm blow adds one more modifier; they last through
        // the rage until DisableRage takes them all away.
        Unit.Stats.AddModifier(SA.Attack, bonus, StatModType.PercentMult, IncrementalAxeDamageModifierSource);
        Unit.FlashCards(SA.BarabarianIncrementalAxeDamage);
    }

    void ShowFlames()
    {
        // The old effect is stopped before a new one is chosen, so repeated calls leave no second
        // set of flames.
        _flames?.Stop();
        _flames = IsInRage && !Owner.isDead && _rageFX != null ? World.Effects.Play(_rageFX, Unit.Animation.Character) : null;
    }
}
