/*
 * Checks what a unit shows: its animation clips under an override pack and its sorting order. Each
 * test makes a hero in a new arena, changes how he looks or stands and reads the outcome from him.
 */
namespace Brimvale.Battle.Tests.Units;

public sealed class UnitLookTests : IDisposable
{
    readonly Arena _arena = new();

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void AnOverridePackReplacesOnlyWhatItNamesAndShowsAtOnce()
    {
        var animation = _arena.Hero().Animation;
        var (idle, hit) = (animation.IdleAnimation, animation.HitAnimation);

        animation.OverrideAnimationsPack = new UnitAnimationsPack { IdleAnimation = "guard" };
        Assert.Equal(("guard", hit), (animation.Character.ClipName, animation.HitAnimation));

        // Taken away in the middle of a flinch, it must not be what the unit returns to.
        animation.Hit();
        animation.OverrideAnimationsPack = null;
        _arena.World.Run(2);
        Assert.Equal(idle, animation.Character.ClipName);
    }

    [Fact]
    public void AUnitTellsOnceWhenItStepsInFront()
    {
        var hero = _arena.Hero();
        // Lets the first sorting order settle before the handler listens, so that only the move is
        // counted.
        _arena.World.Step();
        List<int> orders = [];
        hero.OnSortingOrderChanged += orders.Add;

        hero.Transform.Position = hero.Transform.Position with { Y = -1.25f };
        _arena.World.Run(0.1f);

        Assert.Equal([27], orders);
    }
}
