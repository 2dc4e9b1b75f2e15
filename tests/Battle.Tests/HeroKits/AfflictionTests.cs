/*
 * Plays single turns in an arena built anew for each test, to pin how stuns from two sources
 * combine and how a stun taken mid-attack is paid for.
 */
namespace Brimvale.Battle.Tests;

public sealed class AfflictionTests : IDisposable
{
    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void AShorterStunNeverCutsALongerOneShort()
    {
        // Both chances are 100, so luck plays no part; a stun of one turn leaves the count at 2
        // instead of lowering it.
        _arena.Kit("Munara", "MunaraStunChance 100, MunaraVoidBloomChance 100, MunaraVoidBloomStunTurnAmount 1");
        var enemy = _arena.Post(2);
        _arena.Turn(_arena.Units.PlayerUnits[0]);
        Assert.Equal(2, enemy.StacksOf("stun"));
    }

    [Fact]
    public void AStunThatAnswersAnAttackCostsTheAttackerItsNextTurn()
    {
        // The attack itself lands and is answered with a stun, so the attacker's second turn adds
        // no hit, leaving the count at 1, and uses the stun up.
        _arena.Kit("Jester", "CounterAttackChance 100, JesterAttackStunChance 100, JesterJugglingAttackIndex 9");
        var attacker = _arena.Enemy("Health 1000, ProjectileAttack 1", basedOn: "ranged-enemy");
        _arena.Turn(attacker);
        Assert.True(attacker.IsUnitStunned());

        _arena.Turn(attacker);
        Assert.Equal((1, false), (_arena.HitsBy(attacker).Count, attacker.IsUnitStunned()));
    }
}
