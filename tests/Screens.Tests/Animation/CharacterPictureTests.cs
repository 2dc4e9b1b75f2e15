/*
 * Draws characters and their effects in a world without a game and checks single pixels of the
 * pictures, or the memory that drawing takes. Unit puts a character into the world, Snap takes the
 * picture, and ColorAt finds the pixel that belongs to a point in the world. xUnit makes a new
 * instance for each test case, so no case sees another's units or camera.
 */
using System.Numerics;
using Brimvale.Engine;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Effects;
using Brimvale.Engine.Platform;

namespace Brimvale.Screens.Tests.Animation;

public sealed class CharacterPictureTests : IDisposable
{
    readonly World _world = new() { Camera = { Background = Color.FromRgb(0x9BC7A0) } };

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData("idle", 0)]
    [InlineData("attack", 0.5f)]
    [InlineData("stun", 0.3f)]
    public void EveryCharacterCanBeDrawn(string clip, float share)
    {
        _world.Camera.Zoom = 0.4f;
        foreach (var (index, name) in _world.Characters.Names.Index())
        {
            // Six to a row, and the whole-number division picks the row: index 7 stands at x = 3.2
            // - 8 = -4.8 and y = 13.5 - 3.8 = 9.7.
            var character = Unit(name, index % 6 * 3.2f - 8, 13.5f - index / 6 * 3.8f);
            character.Play(clip, fade: 0, from: share * character.LengthOf(clip));
        }

        _world.Snap($"characters-{clip}", 1080, 1920);
    }

    [Fact]
    public void AFlashCoversTheWholeBodyAndEnds()
    {
        var hero = Unit("yasuhiro", 0, 0);
        hero.Flash(new Color(1, 0, 0), 0.1f);
        Assert.Equal(new Color(1, 0, 0), ColorAt(_world.Snap(), hero.BodyPoint));

        _world.Run(0.2f);

        Assert.NotEqual(new Color(1, 0, 0), ColorAt(_world.Snap(), hero.BodyPoint));
    }

    [Fact]
    public void AFadedCharacterShowsNoPartThroughAnother()
    {
        var hero = Unit("yasuhiro", 0, 0);
        // The flash makes the whole body one red, so half of it over black gives about 0.5
        // wherever the body is drawn once. Parts blended one by one would give 0.75 where two
        // overlap.
        hero.Flash(new Color(1, 0, 0), 1);
        (hero.Alpha, _world.Camera.Background) = (0.5f, Color.Black);

        var picture = _world.Snap();

        var reddest = Enumerable.Range(0, picture.Height).Max(y => picture[picture.Width / 2, y].R);
        Assert.InRange(reddest, 0.48f, 0.53f);
    }

    [Fact]
    public void AnEffectGoesWithItsUnitOnlyIfItFollows()
    {
        var husk = Unit("husk", -2, 0);
        husk.Alpha = 0;
        _world.Effects.Play("shield", husk);
        _world.Effects.Play("hit-critical", husk);
        // Taken before the move, since the body point goes along with the unit.
        var start = husk.BodyPoint;
        husk.Transform.Position = new Vector2(2, 0);
        // Short enough that the hit is still to be seen where it struck, while the shield has gone
        // along with the unit.
        _world.Run(0.07f);
        var empty = ColorAt(_world.Snap(), new Vector2(0, 5));
        Assert.NotEqual(empty, ColorAt(_world.Snap(), start));

        _world.Run(1);

        Assert.Equal(empty, ColorAt(_world.Snap(), start));
        Assert.NotEqual(empty, ColorAt(_world.Snap(), husk.BodyPoint));
    }

    [Fact]
    public void AFightIsDrawnWithoutGarbage()
    {
        var (hero, enemy) = (Unit("yasuhiro", -1, -1), Unit("thornknight", 0.8f, -1));
        _world.CreateObject()
            .AddComponent(new ParticleEmitter { Rate = 30, Speed = new Vector2(200, 400), Spread = 60, Drawings = ["ember"] });
        _world.Effects.Play("stun", enemy);
        _world.Effects.Play("shield", hero);
        hero.Eyes = enemy.Eyes = EyeState.Closed;
        _world.Snap();
        // What is allocated only once, at the first frames, must be over before the counting
        // starts.
        PlayFrames(120);

        var before = GC.GetAllocatedBytesForCurrentThread();
        PlayFrames(60);

        // On average 200 bytes a frame, counted on this thread only.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 60 * 200);
    }

    void PlayFrames(int count)
    {
        for (var frame = 0; frame < count; frame++)
        {
            _world.Step();
            Screenshots.Offscreen.Draw(_world);
        }
    }

    Color ColorAt(Snapshot picture, Vector2 point)
    {
        var pixel = _world.Camera.WorldToScreen(point) * _world.Screen.Scale;
        return picture[(int)pixel.X, (int)pixel.Y];
    }

    Character Unit(string drawing, float x, float y)
    {
        var owner = _world.CreateObject(drawing);
        owner.Transform.Position = new Vector2(x, y);
        return owner.AddComponent(new Character { Drawing = drawing });
    }
}
