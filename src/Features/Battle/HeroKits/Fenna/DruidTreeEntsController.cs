/*
 * Summons the hero's ents, derives their stats from hers, runs their turns and kills them when a
 * wave or sub-wave ends. SpawnEntsAndCastRoots raises the ents, then starts the roots, then plays
 * the cast clips. OnPassiveActionCoroutine later starts a turn for each ent and waits until all
 * have finished. The CompanionGroup made in Initialize is the shared record of the ents, so
 * Initialize must run before anything else here.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.HeroKits.Companions;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>Fenna's grove: it rises at her first attack of a fight, strikes together in each of her turns, and falls at the end.</summary>
public sealed class DruidTreeEntsController : UnitPassiveActionBehaviour
{
    const float BetweenEnts = 0.05f;
    const string ReturnDistanceSource = "Druid Ents Return Distance";

    int _sortOrder;
    UnitDescriptionWithHealthAndDamageModifiers _treeEntDescriptionWithModifiers = new();
    UnitClip _entAwakeClip;
    UnitClip _entCastClip;
    string? _entSpawnEffect;
    string? _entSpawnSound;

    /// <summary>Where a lone ent stands, forward and up from her feet.</summary>
    Vector2 _singleEntSpawnPoint;

    /// <summary>Two or more take the first so many of these; those beyond the last share them.</summary>
    List<Vector2> _entSpawnPoints = [];

    InGameEventsContainer _events;
    AttackablesContainer _attackables;
    IAudioService _audio;
    CompanionGroup _ents;
    BigFloat _baseHeroCritChance;
    BigFloat _baseHeroCritDamage;

    DruidRootsAttackBehaviour Roots => field ??= GetComponent<DruidRootsAttackBehaviour>()!;

    List<AttackableBehaviour> Enemies => _attackables.GetOpposingAttackablesByType(Unit.UnitType);

    void Construct(InGameEventsContainer events, AttackablesContainer attackables, IAudioService audio) =>
        (_events, _attackables, _audio) = (events, attackables, audio);

    public override int GetSortOrder() => _sortOrder;

    public override void Initialize(UnitBehaviour unit)
    {
        base.Initialize(unit);
        // The lone spot is appended last, so its index equals _entSpawnPoints.Count;
        // SpawnTreeEntCoroutine relies on this order when it picks a place.
        _ents = new CompanionGroup(unit, [.. _entSpawnPoints, _singleEntSpawnPoint]);

        // Ents get only what she gains in the battle. Noted among her stats, or a resumed battle would take her cards for her nature.
        _baseHeroCritChance = unit.GetStat("DruidBaseCritChance", (float)unit.GetStat(SA.CritChance));
        _baseHeroCritDamage = unit.GetStat("DruidBaseCritDamage", (float)unit.GetStat(SA.CritDamage));
    }

    public bool AnyEntAlive() => _ents.Count > 0;

    public List<UnitBehaviour> GetAliveEntsList() => [.. _ents.Units];

    public void DespawnAliveEnts()
    {
        // Reverse buffers the sequence before it hands out the first ent, so a death that alters
        // the group cannot upset the loop. The last ent falls first.
        foreach (var ent in _ents.GetAttackables().AsEnumerable().Reverse()) ent.Die(true);
    }

    public IEnumerator SpawnEntsAndCastRoots()
    {
        yield return SpawnTreeEntCoroutine();
        yield return Roots.StartSpawnRootsCoroutine();

        var seconds = 0f;
        // No more ents cast than there are enemies: with 4 ents and 2 enemies, two play the clip.
        // The wait below uses the time from the last clip played, and stays 0 if none was.
        foreach (var ent in _ents.Units.Take(Enemies.Count)) ent.Animation.PlayToIdleAnimation(_entCastClip, false, out _, out seconds);
        yield return Wait.Seconds(seconds);
    }

    public override IEnumerator OnPassiveActionCoroutine()
    {
        IfAnyEntIsAliveChangeMeleeAttackReturnDistanceForAllEnemies();
        var acting = 0;
        // The list is a copy, so ents may die or be removed during the pauses without breaking the
        // loop.
        foreach (var ent in GetAliveEntsList())
        {
            // Counts the turns still running; each ent's callback lowers it, and the coroutine
            // ends only at zero. The turns overlap, as they start 0.05 seconds apart.
            acting++;
            StartRoutine(ent.MakeTurnCoroutine(() => acting--));
            yield return Wait.Seconds(BetweenEnts);
        }

        while (acting > 0) yield return null;
    }

    protected override void OnEnabled() => _events.OnWaveOrSubWaveEnd += DespawnAliveEnts;

    protected override void OnDisabled() => _events.OnWaveOrSubWaveEnd -= DespawnAliveEnts;

    IEnumerator SpawnTreeEntCoroutine()
    {
        // The cast drops fractions, so a stat below 1 ends the coroutine before any sound or card
        // flash.
        var count = (int)Unit.GetStat(SA.DruidEntAmount);
        if (count < 1) yield break;

        _audio.PlaySfx(_entSpawnSound);
        Unit.FlashCards(SA.DruidEntAmount);
        Unit.FlashCards(SA.DruidEntHealthIncrease);
        Unit.FlashCards(SA.DruidReinforceRootsPercentFromHP);
        var seconds = 0f;
        for (var i = 0; i < count; i++)
        {
            // With 3 spawn points, 5 ents take places 0, 1, 2, 0, 1, while a single ent takes
            // place 3, the lone spot.
            var ent = SummonTreeEnt(place: count == 1 ? _entSpawnPoints.Count : i % _entSpawnPoints.Count);
            ent.GetAttackable().PlayEffect(_entSpawnEffect);
            ent.Animation.PlayToIdleAnimation(_entAwakeClip, isBonusAction: false, out _, out seconds);

            // These three components are optional and skipped if absent, but the roots behaviour
            // is required. They get the ent after SummonTreeEnt has set its stats.
            GetComponent<DruidThornsSkillBehaviour>()?.TryAddThorns(ent);
            GetComponent<DruidCherryTreeBehaviour>()?.TryAddDropBallsOnEntDeath(ent);
            GetComponent<DruidExplodeTreeEntAttackBehaviour>()?.TryToRegisterEntToExplodeOnDeath(ent);
            Roots.SubscribeOnEntDeath(ent);
        }

        yield return Wait.Seconds(seconds);
    }

    UnitBehaviour SummonTreeEnt(int place)
    {
        var kind = _treeEntDescriptionWithModifiers;
        var ent = _ents.Summon(kind.UnitDefinition, place);
        ent.SetStat(SA.Attack, Unit.GetAttack() * kind.attackPercent);
        // hpPercent is used as a plain factor, the increase as a percentage: 1000 health at 0.3
        // with an increase of 20 gives 1000 * 0.3 * 1.2 = 360.
        ent.SetStat(SA.Health, Unit.GetMaxHealth() * kind.hpPercent * (1 + Unit.GetStat(SA.DruidEntHealthIncrease) / 100));
        // Must follow the line above, since it fills the ent up to the maximum that line sets.
        ent.SetStat(SA.CurrentHealth, ent.GetMaxHealth());
        // Only the gain is passed on: if she had 10 at the start and has 25 now, the ent gets 15.
        ent.SetStat(SA.CritChance, Unit.GetStat(SA.CritChance) - _baseHeroCritChance);
        ent.SetStat(SA.CritDamage, Unit.GetStat(SA.CritDamage) - _baseHeroCritDamage);
        ent.SetStat(SA.BonusDamageToRootedUnit, Unit.GetStat(SA.BonusDamageToRootedUnit));

        var bark = Unit.GetStat(SA.DruidReinforceRootsPercentFromHP);
        // Taken from the ent's own maximum health, not hers: 360 health at 10 percent gives 36
        // defense.
        if (bark > 0) ent.SetStat(SA.Defense, ent.GetMaxHealth() * bark / 100);
        return ent;
    }

    // While ents stand, those who strike at them step back only as far as the ents do.
    void IfAnyEntIsAliveChangeMeleeAttackReturnDistanceForAllEnemies()
    {
        foreach (var enemy in Enemies)
        {
            var distance = enemy.StatsContainer.GetStat(SA.MeleeAttackReturnDistance);
            // Removing the earlier change first keeps it out of distance.Value below and stops
            // changes from piling up each turn. With no ents left, this removal alone undoes the
            // change.
            distance.RemoveAllModifiersFromSource(ReturnDistanceSource);
            if (!AnyEntAlive()) continue;

            // The first ent stands for all: an enemy at 5 facing an ent at 2 gets a flat -3.
            var change = _ents.Units[0].GetStat(SA.MeleeAttackReturnDistance) - distance.Value;
            distance.AddModifier(new StatModifier(change, StatModType.Flat, ReturnDistanceSource));
        }
    }
}
