/*
 * Checks how the world puts its drawables together: their sorting, fading as a group, pictures
 * within pictures, failures and scenery. Square makes a coloured shape at x 0, and the probes at
 * 270, 480 look at the origin of the world, so a test reads there which shape lies in front. Tests
 * change one property at a time and take another picture.
 */
using System.Numerics;
using Brimvale.Engine;
using Brimvale.Engine.Drawing;

namespace Brimvale.Screens.Tests.Drawing;

public sealed class StageTests : IDisposable
{
    readonly World _world = new() { Camera = { Background = Color.Black } };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void LayerComesBeforeOrderAndOrderBeforeHeight()
    {
        // The red square lies slightly lower and was made first. Blue covers it until SortByY
        // brings the lower one forward; then Order 1 lifts blue over height, and the Effects layer
        // lifts red over order. Each step must overrule the one before, so they can't be swapped.
        var (first, second) = (Square("#FF0000", y: -0.1f), Square("#0000FF"));
        _world.Snap().Shows("#0000FF", 270, 480);

        first.SortByY = second.SortByY = true;
        _world.Snap().Shows("#FF0000", 270, 480);

        second.Order = 1;
        _world.Snap().Shows("#0000FF", 270, 480);

        first.Layer = SortingLayer.Effects;
        _world.Snap().Shows("#FF0000", 270, 480);
    }

    [Fact]
    public void AGroupSortsAndFadesAsOne()
    {
        var group = _world.CreateObject("group").AddComponent(new SortingGroup { Alpha = 0.5f });
        group.Transform.LocalPosition = new Vector2(0, 2);
        // Order 9 counts inside the group alone, where it puts red over blue. The green square
        // outside has just Order 1 and still covers both, because it is compared with the group's
        // own order.
        Square("#FF0000", parent: group.Object).Order = 9;
        Square("#0000FF", parent: group.Object);
        // Two units up are 135 pixels, or 67.5 a unit. Red at half alpha on black gives #800000,
        // with no blue from the square beneath.
        _world.Snap().Shows("#800000", 270, 480 - 135);

        Square("#00FF00", y: 2).Order = 1;
        _world.Snap().Shows("#00FF00", 270, 480 - 135);
    }

    [Fact]
    public void APictureCameraShowsItsObjectsOnlyInItsFrame()
    {
        // Two world units fill the height of the frame, so the square half a unit up lies in the
        // middle of the upper half and the lower half stays white.
        var camera = _world.CreateObject("preview").AddComponent(new PictureCamera { ViewHeight = 2, Background = Color.White });
        Square("#FF0000", y: 0.5f, camera.Object);
        Sketch.Add(_world, painter => camera.DrawInto(painter, new Rect(0, 0, 400, 400)));

        var picture = _world.Snap();

        picture.Shows("#FF0000", 100, 50);
        picture.Shows("#FFFFFF", 100, 150);
        // In the main view the square would lie around y 446 (480 - 0.5 * 67.5), so black here
        // shows that the camera's objects don't appear outside its frame.
        picture.Shows("#000000", 270, 450);
    }

    [Fact]
    public void ADrawableThatFailsIsReportedOnceAndTheRestIsDrawn()
    {
        Sketch.Add(_world, painter =>
        {
            // The clip is left open when the missing drawing fails. If it leaked, it would cut the
            // red square, which is drawn later, down to a single unit.
            painter.PushClip(new Rect(0, 0, 1, 1));
            painter.Draw(_world.Art.Get("no-such-drawing"), Vector2.Zero, Color.White);
        });
        Square("#FF0000").Layer = SortingLayer.Overlay;
        Screenshots.Offscreen.Snap(_world);

        _world.Snap().Shows("#FF0000", 270, 480);
        // The world has been drawn twice by now, yet the log may hold just one error, and it has
        // to name the drawing.
        Assert.Contains("no-such-drawing", Assert.Single(((MemoryLog)_world.Log).Errors));
    }

    [Theory]
    [InlineData("01-mill-road", 1600, 600)]
    [InlineData("12-drowned-marsh", 437, 1001)]
    public void SceneryFillsAWindowOfAnyShape(string name, int width, int height)
    {
        var scenery = _world.CreateObject("scenery").AddComponent(new Scenery { Drawing = name, Speed = 3 });
        scenery.Transform.LocalPosition = new Vector2(0, 1.26f);
        var hero = _world.CreateObject("hero").AddComponent(new SpriteRenderer { Drawing = "yasuhiro" });
        hero.Transform.LocalPosition = new Vector2(-2, 1.26f);
        var ball = _world.CreateObject("ball");
        ball.AddComponent(new TrailRenderer { Width = 0.3f, Seconds = 0.5f });
        ball.AddComponent(new SpriteRenderer { Drawing = "board-ball" });
        // Moves the ball with the clock during the run, so that the trail has a path to show in
        // the picture.
        _world.Updating.Add(() => ball.Transform.LocalPosition = Wave((float)_world.Clock.Time));
        _world.Run(2);

        var picture = _world.Snap("scenery-" + name, width, height);

        // Walks through the pixels row by row. One that is nearly black in all three channels
        // counts as a gap where the background shows through, so scenery with such dark colours
        // would fail here too.
        var gaps = Enumerable.Range(0, width * height).Count(i => picture[i % width, i / width] is { R: < 0.1f, G: < 0.08f, B: < 0.2f });
        Assert.Equal(0, gaps);
    }

    static Vector2 Wave(float time) => new(time, MathF.Sin(time * 6) - 3);

    ShapeRenderer Square(string color, float y = 0, SceneObject? parent = null)
    {
        var square = _world.CreateObject("square", parent).AddComponent(new ShapeRenderer { Color = Color.Parse(color) });
        square.Transform.LocalPosition = new Vector2(0, y);
        return square;
    }
}
