/*
 * Checks Rogue's shadows, his swap with one of them, the backstab and the fan of knives. Shadows
 * rise in his first turn, attack from the second and leave when the wave ends, so tests about them
 * play a turn of his before anything else. Several cases run on both sides, since distance and
 * facing are mirrored for an enemy. The helpers at the end read the living shadows and the hoods
 * left in his display.
 */
using Brimvale.Features.Battle.HeroKits.Rogue;

namespace Brimvale.Battle.Tests;

public sealed class RogueTests : IDisposable
{
    /// <summary>
    /// Chances and evasion are zeroed so that a case turns on just the skill it names. The -70
    /// leaves a shadow 30 percent of his damage.
    /// </summary>
    const string Plain =
        "RogueBackstabChance 0, RogueFanOfKnivesChance 0, RogueShadowSwapChance 0, Evasion 0, RogutShadowCloneDamageIncrease -70";

    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData(UnitType.Player)]
    [InlineData(UnitType.Enemy)]
    public void ShadowsRiseInTheFirstTurnThrowFromTheSecondAndGoWithTheFight(UnitType side)
    {
        var rogue = Rogue("", side);
        var foe = _arena.Foe(rogue, new Vector2(4, 0));
        _arena.Turn(rogue);
        // The first turn brings his own 20 damage and both shadows, which uses up both hoods.
        Assert.Equal((80, 2, 0), (foe.Health(), Shadows(rogue).Count, Hoods(rogue)));

        _arena.Turn(rogue);
        // He deals 20 again and each of the two shadows 30 percent of that, 6, so 80 - 20 - 12 =
        // 48.
        Assert.Equal(48, foe.Health());

        _arena.Events.OnWaveOrSubWaveEnd();
        // Time has to pass before the check, and inactive objects are searched too, so a shadow
        // that is merely hidden would fail it.
        _arena.World.Run(2);
        Assert.Equal(2, Hoods(rogue));
        Assert.Empty(_arena.Units.GetComponentsInChildren<ShadowClone>(includeInactive: true));
    }

    [Fact]
    public void ShadowsDoNotLearnHisCardsByAResume()
    {
        var rogue = Rogue("");
        // A bonus on the hero from before the resume: the new shadow must still show a count of 2.
        rogue.Stats.AddModifier(SA.ProjectileCount, 2, StatModType.Flat, "card");

        using var later = new Arena();
        var resumed = later.Resume(rogue);
        later.Enemy();
        later.Turn(resumed);
        Assert.Equal(2, Shadows(resumed)[0].Unit.Value(SA.ProjectileCount));
    }

    [Theory]
    [InlineData("melee-enemy", "")]
    [InlineData("ranged-enemy", "")]
    [InlineData("ranged-enemy", "Accuracy -1000")]
    public void AShadowTakesTheBlowAndHeAnswersFromItsPlace(string kind, string stats)
    {
        var rogue = Rogue("RogueShadowSwapChance 100");
        var (home, foe) = (rogue.Transform.Position, _arena.Enemy($"MovementSpeed 900, {stats}", basedOn: kind));
        _arena.Turn(rogue);
        // The places are copied before the blow, because the struck shadow is gone afterwards and
        // he stands where it stood.
        var places = Shadows(rogue).Select(shadow => shadow.Transform.Position).ToList();

        _arena.Turn(foe);
        // The shadow takes the blow, so he keeps 100, and his answer costs the foe another 20
        // after the 20 of his turn. The case with accuracy -1000 shows that the swap does not
        // depend on the foe's aim.
        Assert.Equal((100, 60, 1), (rogue.Health(), foe.Health(), Shadows(rogue).Count));
        Assert.Contains(rogue.Transform.Position, places);
        Assert.Contains("battle.shadow-swap", _arena.Services.Texts);

        _arena.Events.OnWaveOrSubWaveEnd();
        Assert.Equal(home, rogue.Transform.Position);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADeathInTheMiddleOfASwapLeavesNoHiddenShadowAndNobodyWaiting(bool isHisOwn)
    {
        var rogue = Rogue("RogueShadowSwapChance 100");
        var (home, foe) = (rogue.Transform.Position, _arena.Enemy(basedOn: "ranged-enemy"));
        _arena.Turn(rogue);
        // Started as a routine and not played to its end, so that the test can step in halfway.
        var turn = _arena.Units.StartRoutine(foe.MakeTurnCoroutine());
        // His leaving home is the sign that the swap is under way; the death follows at that very
        // point.
        _arena.World.RunUntil(() => rogue.Transform.Position != home);

        (isHisOwn ? rogue : foe).GetAttackable().Die(shouldApplyDeathEffects: false);
        _arena.World.Run(3);
        // The foe's turn must finish although one side died in it. His own death takes both
        // shadows along, while the foe's leaves the one that was not struck.
        Assert.True(turn.IsDone);
        Assert.Equal(isHisOwn ? 0 : 1, Shadows(rogue).Count);
        if (!isHisOwn) return;

        rogue.GetAttackable().ReviveWithMaxHealth();
        Assert.Equal(home, rogue.Transform.Position);
    }

    [Theory]
    [InlineData(UnitType.Player, "", 75)]
    [InlineData(UnitType.Enemy, "Evasion 100", 75)]
    [InlineData(UnitType.Player, "Health 5", 0)]
    [InlineData(UnitType.Player, "ReturnDamage 5000", 75)]
    public void AfterABackstabHeIsAtHomeVisibleAndFacingHisFoes(UnitType side, string victim, float health)
    {
        // Without knives and shadows the backstab is his sole attack: 250 percent of 10 is 25, so
        // 100 becomes 75, even against evasion 100.
        var rogue = Rogue("RogueBackstabChance 100, RogueBackstabDamage 250, ProjectileCount 0, RogueShadowCloneAmount 0", side);
        var (home, body) = (rogue.Transform.Position, rogue.Animation.Character);
        var (facing, foe) = (body.Facing, _arena.Foe(rogue, new Vector2(3, 0), victim));
        var from = 0f;
        // Measured just before the damage, while he is still behind the victim. Multiplying by his
        // facing makes the far side positive for both sides of the field, and the starting 0 fails
        // the check if no hit comes.
        foe.GetAttackable().OnBeforeTakeDamage += _ => from = (rogue.Transform.Position.X - foe.Transform.Position.X) * facing;
        _arena.Turn(rogue);
        _arena.World.Run(1);

        Assert.True(from >= 0.7f, "He stabs from behind.");
        Assert.Equal((health, home, facing, 1), (foe.Health(), rogue.Transform.Position, body.Facing, body.Alpha));
    }

    [Theory]
    [InlineData(UnitType.Player)]
    [InlineData(UnitType.Enemy)]
    public void MostKnivesOfAFanMeetSomeoneNearAndNoneDropsBalls(UnitType side)
    {
        // With his usual knives and shadows off, every recorded hit belongs to the fan.
        var rogue = Rogue("RogueFanOfKnivesChance 100, ProjectileCount 0, RogueShadowCloneAmount 0", side);
        _arena.Foe(rogue, new Vector2(2.5f, 0));
        _arena.Turn(rogue);
        // The hits are counted only after it is certain that no knife is still in the air.
        _arena.AssertNothingFlies();

        Assert.InRange(_arena.Hits.Count, 10, 15);
        Assert.DoesNotContain(_arena.Hits, hit => hit.CanGiveBalls);
    }

    UnitBehaviour Rogue(string stats, UnitType side = UnitType.Player) => _arena.Kit("VUZ Hero Rogue", $"{Plain}, {stats}", side);

    /// <summary>
    /// The component must exist on the hero; the list holds the shadows he has now, so it shrinks
    /// with a swap or a death.
    /// </summary>
    static IReadOnlyList<ShadowClone> Shadows(UnitBehaviour rogue) => rogue.GetComponent<ActiveSkillShadowClone>()!.GetShadowCloneList();

    static int Hoods(UnitBehaviour rogue) => rogue.GetComponentInChildren<RogueShadowCloneUI>()!.Left;
}
