using Brimvale.Common.Audio;
using Brimvale.Engine.Animation;
using Brimvale.Features.Battle.HeroKits.Companions;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rexx;

/// <summary>Keeps Rexx's bears: their numbers follow his, a marked one gets up again, and the fallen are back for the next wave.</summary>
public sealed class RexxSummonBear : UnitActionBehaviour, ITargetsProvider
{
    /// <summary>Each bear that is down takes one off the count in this name, so the full count is never lost.</summary>
    const string FallenBearSource = "Rexx Fallen Bear";

    const string SaveKey = "RexxBears";

    int _sortOrder;
    UnitDefinition _summonUnitDefinition;

    /// <summary>Forward and up from his feet. No more bears come than there are points.</summary>
    List<Vector2> _summonPoints = [];

    /// <summary>The mark of a bear that will get up again.</summary>
    Template _reviveBearStatusEffect;

    string _appearEffect = "re-bear-arrive";
    string? _bearSummonSound;
    string? _bearReviveSound;

    InGameEventsContainer _events;
    IAudioService _audio;

    public CompanionGroup Bears { get; private set; }

    public IReadOnlyList<UnitBehaviour> SummonedUnitList => Bears.Units;

    /// <summary>What a bear has just as Rexx has it.</summary>
    static StatAttribute[] SharedStats =>
    [
        SA.RexxBlock, SA.RexxBearAutoAttackSplashDamage, SA.RexxBearBleedDamage, SA.RexxBearHealPerBleedStack,
        SA.RexxBearLowHPBoostDamage, SA.RexxBearLowHPBoostHPPercent,
    ];

    void Construct(InGameEventsContainer events, IAudioService audio) => (_events, _audio) = (events, audio);

    public override int GetSortOrder() => _sortOrder;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        Bears = new CompanionGroup(unit, _summonPoints, _reviveBearStatusEffect);
        Bears.OnFallen += OnBearDeath;
        unit.HealTargetsProvider = this;
        unit.WhenInitialized(SummonFirstBears);
    }

    public List<AttackableBehaviour> GetTargets() => Bears.GetAttackables();

    protected override void OnEnabled()
    {
        _events.OnEndWaveBattle += RestoreBears;
        _events.OnLevelCleared += RestoreBears;
    }

    protected override void OnDisabled()
    {
        _events.OnEndWaveBattle -= RestoreBears;
        _events.OnLevelCleared -= RestoreBears;
    }

    void SummonFirstBears()
    {
        if (!Bears.Resume(SaveKey, place => SummonBear(place)))
        {
            do GiveReviveMark(SummonBear(null));
            while (IsBearMissing);
        }

        Owner.OnRevive += _ => OnHeroRevive();
        Unit.WatchStat(SA.RexxBearCount, _ => SummonNewBearIfNeeded());
        Unit.WatchStat(SA.RexxReviveBear, _ => SummonedUnitList.ToList().ForEach(GiveReviveMark));
        Unit.WatchStat(SA.Attack, _ => Bears.SetStat(SA.Attack, Unit.AttackTimes(SA.RexxBearDamage)));
        Unit.WatchStat(SA.RexxBearDamage, _ => Bears.SetStat(SA.Attack, Unit.AttackTimes(SA.RexxBearDamage)));
        Unit.WatchStat(SA.Health, _ => Bears.SetStat(SA.Health, BearHealth));
        Unit.WatchStat(SA.RexxBearHealth, _ => Bears.SetStat(SA.Health, BearHealth));
        foreach (var stat in SharedStats) Unit.WatchStat(stat, value => Bears.SetStat(stat, value));
    }

    BigFloat BearHealth => Unit.GetMaxHealth() * Unit.GetStat(SA.RexxBearInitialHealth) / 100 * (1 + Unit.GetStat(SA.RexxBearHealth) / 100);

    bool IsBearMissing => Bears.Count < BigFloat.Min(Unit.GetStat(SA.RexxBearCount), _summonPoints.Count);

    UnitBehaviour SummonBear(int? place)
    {
        _audio.PlaySfx(_bearSummonSound);
        var bear = Bears.Summon(_summonUnitDefinition, place);

        // As his children they go wherever he is moved.
        bear.Object.SetParent(Object);
        bear.Transform.LocalPosition = Bears.GetOffset(bear);

        bear.SetStat(SA.IsHero, 1);
        bear.SetStat(SA.Health, BearHealth);
        bear.SetStat(SA.Attack, Unit.AttackTimes(SA.RexxBearDamage));
        bear.SetStat(SA.CritChance, Unit.GetStat(SA.RexxBearCritChance));
        bear.SetStat(SA.CurrentHealth, bear.GetMaxHealth());
        foreach (var stat in SharedStats) bear.SetStat(stat, Unit.GetStat(stat));
        bear.OnUnitAttackActionPerformed += () => FlashCardsOf(bear);
        return bear;
    }

    void SummonNewBearIfNeeded()
    {
        while (IsBearMissing)
        {
            var bear = SummonBear(null);
            GiveReviveMark(bear);
            ShowArrival(bear);
        }
    }

    void GiveReviveMark(UnitBehaviour bear)
    {
        if (Unit.GetStat(SA.RexxReviveBear) > 0) Bears.AddReviveMarks(bear, 1);
    }

    void ShowArrival(UnitBehaviour bear)
    {
        bear.GetAttackable().PlayEffect(_appearEffect);
        bear.Animation.PlayUntilAction(ClipNames.Appear);
    }

    void OnBearDeath(UnitBehaviour bear)
    {
        if (Bears.CountReviveMarks(bear) == 0)
        {
            Unit.Stats.AddModifier(SA.RexxBearCount, -1, StatModType.Flat, FallenBearSource);
            return;
        }

        // On its own point, also when it fell in the middle of a dash.
        bear.GetAttackable().ForceDeathAnimation = false;
        _audio.PlaySfx(_bearReviveSound);
        ShowArrival(SummonBear(bear.SpawnPointIndex));
    }

    void OnHeroRevive()
    {
        if (Bears.Count == 0) RestoreBears();
    }

    void RestoreBears() => Unit.Stats.RemoveAllModifiersFromSource(SA.RexxBearCount, FallenBearSource);

    // The cards lie on Rexx's stats, of which a bear has only the values.
    void FlashCardsOf(UnitBehaviour bear)
    {
        Unit.FlashCards(SA.RexxBearDamage);
        Unit.FlashCards(SA.RexxBearAutoAttackSplashDamage);
        Unit.FlashCards(SA.RexxBearBleedDamage);
        if (bear.GetCurrentHealth() < bear.GetMaxHealth()) Unit.FlashCards(SA.RexxBearHealPerBleedStack);
        if (bear.GetComponent<BearAutoAttackAction>()?.LowHealthMultiplier > 1) Unit.FlashCards(SA.RexxBearLowHPBoostDamage);
    }
}
