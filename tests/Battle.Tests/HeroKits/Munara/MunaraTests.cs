/*
 * Tests Munara's orbs, her void bloom and the eye that swallows shots. Her orbs exist twice, as a
 * stat and as objects on the ring, and several tests compare the two after flights, deaths and
 * resumes. The eye is read through the text and size of its display. The Munara helper turns the
 * bloom off first, and tests that want it name its chance again.
 */
using Brimvale.Features.Battle.HeroKits.Munara;

namespace Brimvale.Battle.Tests;

public sealed class MunaraTests : IDisposable
{
    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData(0, 1, 10)]
    [InlineData(2, 2, 10)]
    [InlineData(6, 6, 5)]
    public void AVolleyIsOneAttackOfEveryOrbAndAllComeHome(int held, int fired, float each)
    {
        // With no orb held one still flies. MultiAttackChance 100 gives two volleys, so six orbs
        // make twelve hits, yet AttackCounter rises by 2 only.
        var (munara, enemy) = (Munara($"MunaraOrbsCurrentAmount {held}, MunaraOrbsMaxAmount 6, MultiAttackChance 100"), _arena.Post(2));
        _arena.Turn(munara);
        _arena.World.Run(2.5f);

        Assert.Equal(Enumerable.Repeat(each, 2 * fired), _arena.DamageTo(enemy));
        Assert.Equal((2, fired, 0), (munara.Value(SA.AttackCounter), OrbsOnTheRing(munara), _arena.InTheAir()));
    }

    [Fact]
    public void OrbsComeEverySecondTurnAndEveryWaveUpToTheMost()
    {
        var munara = Munara();
        _arena.Post(2);
        _arena.Turn(munara, times: 3);
        // She starts with three orbs and gains one in three turns. Two wave starts would then make
        // six, but the most is five.
        Assert.Equal(4, munara.Value(SA.MunaraOrbsCurrentAmount));

        _arena.Events.OnStartWaveBattle();
        _arena.Events.OnStartWaveBattle();
        Assert.Equal(5, munara.Value(SA.MunaraOrbsCurrentAmount));
    }

    [Fact]
    public void TheOrbsEqualTheirStatAfterASpellAReviveAndAResume()
    {
        var munara = Munara("MunaraOrbsCurrentAmount 5, MunaraVoidBloomChance 100, MunaraVoidBloomDamagePercent 150");
        var (_, far) = (_arena.Post(0), _arena.Post(3.5f, 2));
        _arena.Turn(munara);
        _arena.World.Run(2);
        Assert.Equal((975, true), (far.Health(), far.IsUnitStunned()));
        // The bloom costs two orbs, 5 - 2 = 3, and stat and ring must agree on it. The same three
        // must return after the revive and again in a new arena, although death empties the ring.
        Assert.Equal((3, 3), (munara.Value(SA.MunaraOrbsCurrentAmount), OrbsOnTheRing(munara)));

        munara.GetAttackable().Die(true);
        Assert.Equal(0, OrbsOnTheRing(munara));
        munara.GetAttackable().ReviveWithMaxHealth();
        Assert.Equal(3, OrbsOnTheRing(munara));

        using var later = new Arena();
        Assert.Equal(3, OrbsOnTheRing(later.Resume(munara)));
    }

    [Fact]
    public void ABloomWithNobodyLeftGivesItsOrbsBack()
    {
        var (munara, enemy) = (Munara("MunaraVoidBloomChance 100"), _arena.Post(2));
        var turn = _arena.Units.StartRoutine(munara.MakeTurnCoroutine());
        // One orb left of three means that the bloom is paid for but not finished. The enemy's
        // death in that gap must bring the two orbs back.
        _arena.World.RunUntil(() => munara.Value(SA.MunaraOrbsCurrentAmount) == 1);
        enemy.GetAttackable().Die(true);
        _arena.World.RunUntil(() => turn.IsDone);
        Assert.Equal(3, munara.Value(SA.MunaraOrbsCurrentAmount));
    }

    [Fact]
    public void TheEyeSwallowsAShotForEachChargeAndThenCloses()
    {
        var munara = Munara("MunaraAbyssHealChance 100");
        var shooter = _arena.Enemy(basedOn: "ranged-enemy");
        munara.GetAttackable().AdjustCurrentHealthSilently(-50);
        _arena.Turn(shooter);
        // The number before the slash is what the eye has left. Two more shots use it up, and the
        // second that follows gives the eye time to shrink to 0 before its size is read.
        Assert.Equal("1/6", Eye(munara).Text);

        _arena.Turn(shooter, times: 2);
        _arena.World.Run(1);
        Assert.Equal((60, "", 0), (munara.Health(), Eye(munara).Text, Eye(munara).Size));
    }

    [Fact]
    public void OnTheEnemysSideTheEyeSwallowsThePlayersShots()
    {
        var (jester, munara) = (_arena.Kit("Jester"), _arena.Kit("Munara", side: UnitType.Enemy));
        _arena.Turn(jester);
        Assert.Equal((100, 1), (munara.Health(), munara.Value(SA.MunaraAbyssEyeAbsorbCurrentAmount)));
    }

    [Fact]
    public void NeitherAQuickNextGroupNorACastIsUndoneByTheEyesShrinking()
    {
        var munara = Munara("MunaraAbyssEyeAbsorbCurrentAmount 1, MunaraAbyssEyeChance 100");
        _arena.Events.OnWaveOrSubWaveEnd();
        // The next group starts a tenth of a second later, while the eye is still shrinking. If
        // that shrinking ran on to its end, the size would be 0 and not 0.85.
        _arena.World.Run(0.1f);
        _arena.Events.OnWaveOrSubWaveStart();
        _arena.World.Run(1);
        Assert.Equal(0.85f, Eye(munara).Size, 2);

        // The shot is started first, so that it can take the last charge while the cast is under
        // way. The charges of the cast must survive this.
        _arena.Units.StartRoutine(_arena.Enemy(basedOn: "ranged-enemy").MakeTurnCoroutine());
        _arena.Run(munara.GetComponent<MunaraAbyssEye>()!.OnAttackCoroutine());
        _arena.World.Run(2);
        Assert.Equal("3/6", Eye(munara).Text);
        Assert.Equal(1.45f, Eye(munara).Size, 2);
    }

    static MunaraAbyssEyeDisplay Eye(UnitBehaviour munara) => munara.GetComponentInChildren<MunaraAbyssEyeDisplay>()!;

    /// <summary>
    /// Only orbs that are active and have finished their way back count, so those still in flight
    /// are left out.
    /// </summary>
    static int OrbsOnTheRing(UnitBehaviour munara) =>
        munara.GetComponentsInChildren<MunaraOrbProjectile>().Count(orb => orb.IsActiveAndEnabled && orb.HasComeBackCompleted);

    UnitBehaviour Munara(string stats = "") => _arena.Kit("Munara", $"MunaraVoidBloomChance 0, {stats}");
}
