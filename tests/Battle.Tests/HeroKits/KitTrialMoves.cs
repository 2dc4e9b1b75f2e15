using Brimvale.Features.Battle.HeroKits;
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Battle.Tests;

/// <summary>What the tests of several kits do in an arena.</summary>
static class KitTrialMoves
{
    /// <summary>An opponent without an attack, so far forward and up from the hero, on whichever side he fights.</summary>
    public static UnitBehaviour Foe(this Arena arena, UnitBehaviour hero, Vector2 ahead, string stats = "")
    {
        var foe = hero.UnitType == UnitType.Player ? arena.Enemy(stats, basedOn: "enemy") : arena.Hero(stats, basedOn: "hero");
        foe.Transform.Position = hero.PointAhead(ahead);
        return foe;
    }

    public static void AssertNothingFlies(this Arena arena)
    {
        arena.World.Run(2);
        Assert.DoesNotContain(arena.Get<ProjectilesContainer>().Object.Children, flying => flying.ActiveSelf);
    }

    public static int Stacks(this UnitBehaviour unit, string kind) => unit.UnitEffectsBehaviour.GetEffect(kind)?.StackCount ?? 0;
}
