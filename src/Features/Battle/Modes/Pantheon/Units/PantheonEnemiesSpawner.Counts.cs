/*
 * Turns changes of the hero's stats into troops that come, go or change their kind while a wave is
 * fought. Listen ties each stat to one of two sorts of handler: those of OnCount bring the field
 * to the number asked for, while requests and triggers are spread over the counts by Sacrifice,
 * SpawnMore and Convert. These three touch no troop themselves; they modify the count stats, whose
 * change events lead on to AdjustEnemiesInWorld. StopListening takes all the handlers off again.
 */
namespace Brimvale.Features.Battle.Pantheon;

// The stats that change a wave which is on the field already.
public sealed partial class PantheonEnemiesSpawner
{
    /// <summary>
    /// Holds an unsubscribing action for each handler that On has added.
    /// </summary>
    readonly List<Action> _stopListening = [];

    static PantheonStatsContainer League => SA.PantheonStats;

    void Listen()
    {
        OnCount(League.MeleeEnemiesToSpawn, new(UnitGradeType.Normal, UnitAttackType.Melee), League.MeleeEnemiesToSpawnFromOpponent);
        OnCount(League.RangeEnemiesToSpawn, new(UnitGradeType.Normal, UnitAttackType.Ranged), League.RangeEnemiesToSpawnFromOpponent);
        OnCount(League.MeleeEliteEnemiesToSpawn, new(UnitGradeType.Elite, UnitAttackType.Melee));
        OnCount(League.RangeEliteEnemiesToSpawn, new(UnitGradeType.Elite, UnitAttackType.Ranged));
        // The boss's kind is read from the wave, so a wave without a boss has no handler for its
        // count.
        if (ReadWave().GetBoss() is { } boss) OnCount(League.BossEnemiesToSpawn, PantheonUnitKind.Of(boss));

        OnRequest(League.RandomNormalEnemiesToSacrifice, n => Sacrifice(n, League.MeleeEnemiesToSpawn, League.RangeEnemiesToSpawn));
        OnRequest(League.RandomNormalEnemiesToSpawn, n => SpawnMore(n, League.MeleeEnemiesToSpawn, League.RangeEnemiesToSpawn));
        OnRequest(League.RandomEliteEnemiesToSacrifice,
            n => Sacrifice(n, League.MeleeEliteEnemiesToSpawn, League.RangeEliteEnemiesToSpawn));
        OnRequest(League.RandomEliteEnemiesToSpawn, n => SpawnMore(n, League.MeleeEliteEnemiesToSpawn, League.RangeEliteEnemiesToSpawn));
        OnRequest(League.RandomAllMeleeEnemiesToTransformIntoRange, n => Convert(n, UnitAttackType.Melee));
        OnRequest(League.RandomAllRangeEnemiesToTransformIntoMelee, n => Convert(n, UnitAttackType.Ranged));

        // A trigger's value is ignored. Convert cuts the huge amount down to the troops that the
        // counts hold.
        On(League.AllMeleesTransformIntoRangesTrigger, _ => Convert(int.MaxValue, UnitAttackType.Melee));
        On(League.AllRangesTransformIntoMeleesTrigger, _ => Convert(int.MaxValue, UnitAttackType.Ranged));
    }

    void StopListening()
    {
        foreach (var stop in _stopListening) stop();
        _stopListening.Clear();
    }

    void On(StatAttribute attribute, Action<BigFloat> handler)
    {
        // Kept in a local so that the stopping action removes the handler from the same stat that
        // it was added to.
        var stat = HeroStats.GetStat(attribute);
        stat.OnValueChanged += handler;
        _stopListening.Add(() => stat.OnValueChanged -= handler);
    }

    /// <summary>
    /// A count of -2 gets +2 added and is back at 0. That is a change of its own, which comes
    /// through here again and then adjusts the field.
    /// </summary>
    void OnCount(StatAttribute wanted, PantheonUnitKind kind, StatAttribute? fromOpponent = null) => On(wanted, count =>
    {
        // A debt would swallow the next troop that is bought.
        if (count < 0) Add(wanted, (int)-count);
        else AdjustEnemiesInWorld(kind, wanted, fromOpponent).LogFailure();
    });

    /// <summary>A stat that asks for something once and is then back at 0.</summary>
    void OnRequest(StatAttribute attribute, Action<int> fulfil) => On(attribute, amount =>
    {
        if (amount <= 0) return;

        // Reset before the request is fulfilled. The reset raises the event once more with 0,
        // which the check above turns away, so a request is not carried out twice.
        HeroStats.SetAttribute(attribute, 0);
        fulfil((int)amount);
    });

    void Sacrifice(int amount, StatAttribute melee, StatAttribute ranged)
    {
        var (fighters, shooters) = (CountOf(melee), CountOf(ranged));
        amount = Math.Min(amount, fighters + shooters);
        // The lower bound keeps the rest within the number of shooters, and the + 1 is there
        // because the upper bound is left out of the draw. With 3 fighters, 2 shooters and 4 to
        // fall, 2 or 3 fighters fall, and 2 or 1 shooters.
        var fallen = World.Random.Range(Math.Max(0, amount - shooters), Math.Min(fighters, amount) + 1);
        Add(melee, -fallen);
        Add(ranged, fallen - amount);
    }

    void SpawnMore(int amount, StatAttribute melee, StatAttribute ranged)
    {
        // Any split may come up, all of one type included: for 3 troops, 0 to 3 are fighters and
        // the rest shooters.
        var fighters = World.Random.Range(0, amount + 1);
        Add(ranged, amount - fighters);
        Add(melee, fighters);
    }

    void Convert(int amount, UnitAttackType from)
    {
        var (melee, ranged) = (League.MeleeEnemiesToSpawn, League.RangeEnemiesToSpawn);
        var (eliteMelee, eliteRanged) = (League.MeleeEliteEnemiesToSpawn, League.RangeEliteEnemiesToSpawn);
        var (source, target) = from == UnitAttackType.Melee ? (melee, ranged) : (ranged, melee);
        var (eliteSource, eliteTarget) = from == UnitAttackType.Melee ? (eliteMelee, eliteRanged) : (eliteRanged, eliteMelee);

        var (soldiers, elites) = (CountOf(source), CountOf(eliteSource));
        amount = Math.Min(amount, soldiers + elites);
        // Drawn as in Sacrifice, here between normal and elite troops. With 4 soldiers, 1 elite
        // and 3 to change, 2 or 3 soldiers change, and 1 or 0 elites.
        var changed = World.Random.Range(Math.Max(0, amount - elites), Math.Min(soldiers, amount) + 1);
        // The sources sink before the targets rise, so the old troops make room under the field's
        // limit for the new ones. Grades are kept: an elite stays an elite.
        Add(source, -changed);
        Add(eliteSource, changed - amount);
        Add(eliteTarget, amount - changed);
        Add(target, changed);
    }

    /// <summary>
    /// A debt counts as no troops, and a fraction is dropped.
    /// </summary>
    int CountOf(StatAttribute attribute) => Math.Max(0, (int)HeroStats[attribute]);

    void Add(StatAttribute attribute, int amount)
    {
        // A change of 0 is left out, so it adds no modifier to the stat.
        if (amount != 0) HeroStats.AddModifier(attribute, amount, StatModType.Flat, attribute.GetDefinitionId());
    }
}
