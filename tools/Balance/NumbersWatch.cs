/*
 * Watches one battle from outside and keeps the first impossible thing it sees in Fault. The
 * constructor hooks one Look to every resolved hit and the other to the end of every frame, and
 * the hero's turn start sets the count of hits back to zero. Create it only once the hero stands
 * in the battle, since it reads the first player unit at once.
 */
using Brimvale.Common.Numbers;
using Brimvale.Features.Battle;
using Brimvale.Features.Battle.Units;
using Brimvale.Testing;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Balance;

/// <summary>Sees numbers that can't be and turns that don't end, in every frame and at every hit of a battle.</summary>
sealed class NumbersWatch
{
    const int MostHitsInATurn = 1000;
    /// <summary>
    /// Growth beyond this is no fault; it only adds the hero's attack modifiers to the text.
    /// </summary>
    const int RemarkableGrowth = 25;

    readonly UnitsContainer _units;
    readonly BigFloat _attackAtFirst;
    BigFloat _mostAttack;
    string _reasons = "";
    int _hits;
    int _mostHits;

    public NumbersWatch(TestGame game)
    {
        _units = game.World.Find<UnitsContainer>()!;
        _attackAtFirst = Hero.GetAttack();
        Hero.OnTurnStarted += () => _hits = 0;
        game.Get<InGameEventsContainer>().OnAfterDamageInstanceResolved += Look;
        game.World.FrameEnded.Add(Look);
    }

    /// <summary>The first that was seen.</summary>
    public string? Fault { get; private set; }

    public override string ToString() =>
        $"attack at most {_mostAttack / _attackAtFirst} times as at first, {_mostHits} hits in a turn {_reasons}";

    UnitBehaviour Hero => _units.PlayerUnits[0];

    void Look(DamageInstance hit)
    {
        // Hits by anybody count until the hero's next turn starts.
        _mostHits = Math.Max(_mostHits, ++_hits);

        // A heal travels as a hit below zero.
        if (!(hit.Damage >= 0 || hit.DamageSource?.UnitType == hit.Target.UnitType))
            Fault ??= $"a hit of {hit.Damage} by {hit.DamageSource?.UnitType} on {hit.Target.Object.Name}";
        // Hit 1001 is the first too many. As everywhere here, ??= keeps an earlier fault.
        if (_hits > MostHitsInATurn) Fault ??= $"{_hits} hits since the hero's turn began";
    }

    void Look()
    {
        // Frames may still end when the units are gone, and Hero would then fail on an empty list.
        if (_units.IsDestroyed || _units.PlayerUnits.Count == 0) return;

        if (Hero.GetAttack() > _mostAttack)
        {
            _mostAttack = Hero.GetAttack();
            // With 100 attack at first, the reasons are written above 2500, and again at each new
            // peak, so they describe the highest one.
            if (_mostAttack > _attackAtFirst * RemarkableGrowth)
                _reasons = string.Join(", ", Hero.GetStatModifiers(SA.Attack).GroupBy(each => (each.SourceID, each.Type))
                    .Select(each => $"{each.Key.SourceID} {each.Key.Type} {each.Count()} x {each.Max(modifier => modifier.Value)}"));
        }

        foreach (var unit in _units.Units)
        {
            var (health, most) = (unit.GetCurrentHealth(), unit.GetMaxHealth());
            // The limit leaves 0.1% for rounding: 1000.5 of 1000 passes, 1002 doesn't. Asking for
            // the good case and negating it also catches a NaN, which fails every comparison.
            if (!(health >= 0 && health <= most * 1.001f)) Fault ??= $"{unit.Object.Name} has {health} of {most} health";
            if (!(unit.GetAttack() >= 0 && unit.GetStat(SA.Defense) >= 0))
                Fault ??= $"{unit.Object.Name} has {unit.GetAttack()} attack and {unit.GetStat(SA.Defense)} defence";
        }
    }
}
