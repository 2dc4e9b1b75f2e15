/*
 * Checks the painter by the pixels it leaves and by the counts it keeps. Most tests give their
 * drawing code to Draw, which hangs it in the world as a Sketch and takes a picture of 1080 by
 * 1920, so that drawing coordinates and probed pixels are the same numbers. The tests on memory
 * and on calls add the sketch themselves and read Screenshots.Offscreen.Statistics after drawing.
 * A sketch stays in the world and runs again with each frame, which lets a test change captured
 * variables between frames.
 */
using System.Numerics;
using Brimvale.Engine;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Platform;

namespace Brimvale.Screens.Tests.Drawing;

public sealed class PainterTests : IDisposable
{
    static readonly Color Red = new(1, 0, 0);
    static readonly Color Blue = new(0, 0, 1);
    static readonly Color Ink = Color.FromRgb(0x2A1845);
    static readonly Color Gold = Color.FromRgb(0xFFE27A);

    /// <summary>
    /// The background is black, so #000000 at a probe means that nothing was drawn there, and a
    /// half faded colour comes out as half its value.
    /// </summary>
    readonly World _world = new() { Camera = { Background = Color.Black } };

    public void Dispose() => _world.Dispose();

    [Fact]
    public void ClipsNestAndEnd()
    {
        var picture = Draw(painter =>
        {
            // The two clips share x 200 to 300 and y 100 to 300, where the red must stay. Near
            // edges belong to the clip and far edges don't, hence red at 200 and black at 199 and
            // 300. After one PopClip the first clip holds again, so the blue band, 250 to 350 high
            // up, is cut off at y 300.
            painter.PushClip(new Rect(100, 100, 200, 200));
            painter.PushClip(new Rect(200, 0, 400, 400));
            painter.Fill(new Rect(0, 0, 1080, 1920), Red);
            painter.PopClip();
            painter.Fill(new Rect(0, 250, 1080, 100), Blue);
            painter.PopClip();
        });

        picture.Shows("#FF0000", 200, 100);
        picture.Shows("#000000", 199, 100);
        picture.Shows("#000000", 300, 100);
        picture.Shows("#0000FF", 100, 299);
        picture.Shows("#000000", 100, 300);
    }

    [Fact]
    public void ALayerFadesAsOnePictureAndLeavesNothingForTheNext()
    {
        var picture = Draw(painter =>
        {
            // Inside the layer blue covers red completely, and the fade comes afterwards. The
            // overlap at 150, 100 must therefore be #000080, with no red shining through as it
            // would if the two fills were faded one by one.
            painter.BeginLayer();
            painter.Fill(new Rect(0, 0, 200, 200), Red);
            painter.Fill(new Rect(100, 0, 200, 200), Blue);
            painter.EndLayer(0.5f);
            painter.BeginLayer();
            painter.Fill(new Rect(0, 0, 10, 10), Blue);
            painter.Fill(new Rect(200, 300, 200, 200), Blue);
            // Rounds off the second layer. The corner's circle has its centre at 320, 420 and a
            // radius of 80; the probe at 395, 495 is about 106 away, so it is cut off although the
            // blue fill reaches it. Full blue at 300, 400 shows that the earlier fade of 0.5 is no
            // longer in force.
            painter.EndLayer(1, new Rect(0, 0, 400, 500), radius: 80);
        });

        picture.Shows("#800000", 50, 100);
        picture.Shows("#000080", 150, 100);
        picture.Shows("#0000FF", 300, 400);
        picture.Shows("#000000", 395, 495);
    }

    [Fact]
    public void LightAddsToWhatIsThere() => Draw(painter =>
    {
        painter.Fill(new Rect(0, 0, 100, 100), Red);
        // From here on colours are added to the picture: blue on red gives #FF00FF, where ordinary
        // painting would leave plain blue.
        painter.Additive = true;
        painter.Fill(new Rect(0, 0, 1080, 1920), Blue);
    }).Shows("#FF00FF", 50, 50);

    [Theory]
    [InlineData("ui-button-primary", Look.Plain, "#FFC533")]
    [InlineData("ui-button-primary:common", Look.Plain, "#A3AFC9")]
    [InlineData("ui-button-primary:gold=pink", Look.Plain, "#F25FA8")]
    [InlineData("ui-button-primary", Look.White, "#FFFFFF")]
    [InlineData("ui-button-primary", Look.Grey, "#C6C6C6")]
    public void ASlicedButtonKeepsItsEndsInEveryColouring(string address, Look look, string face)
    {
        // Stretches the button to a width of 1000. The outer probes are mirror images, 16 pixels
        // in from each side (999 - 16 = 983), so an end that was stretched or lost would show
        // there, whichever colouring is used.
        var picture = Draw(painter => painter.DrawSliced(_world.Art.Get(address), new Rect(0, 0, 1000, 124), Color.White, look));

        picture.Shows(face, 16, 62);
        picture.Shows(face, 500, 70);
        picture.Shows(face, 983, 62);
    }

    [Fact]
    public void ARadialFillSweepsClockwiseFromTheTop()
    {
        var tile = _world.Art.Get("tile-rare");
        // 0.4 of a turn is 144 degrees. Around the centre at 100, 100 the probes lie at about 45
        // and 117 degrees, which are filled, and at 172 and 315, which are not. The white look
        // makes the tile a flat shape, so the tint shows as pure red.
        var picture = Draw(painter => painter.DrawRadial(tile, new Rect(0, 0, 200, 200), 0.4f, Red, look: Look.White));

        picture.Shows("#FF0000", 150, 50);
        picture.Shows("#FF0000", 160, 130);
        picture.Shows("#000000", 110, 170);
        picture.Shows("#000000", 50, 50);
    }

    [Fact]
    public void WhatAnOpaqueScreenCoversIsNotDrawn()
    {
        Draw(painter =>
        {
            painter.Glow(new Vector2(500), 900, Red);
            painter.Fill(new Rect(0, 0, 1080, 1920), Blue);
        });

        // The two triangles are those of the blue rectangle. The glow was asked for first, but the
        // opaque fill hides it, so it must add nothing to the count.
        Assert.Equal(2, Screenshots.Offscreen.Statistics.Triangles);
    }

    [Fact]
    public void GrowingAndShrinkingWithoutEndNeedsNoMoreTexturesOrMemory()
    {
        // Both are captured by the sketch: frame sets the size it draws at, and allocated sums up
        // what the drawing costs.
        var (frame, allocated) = (0, 0L);
        var (sprite, run) = (_world.Art.Get("splash-logo"), _world.Fonts.Display.Shape("1234"));
        Sketch.Add(_world, painter =>
        {
            // Measured inside the sketch, so that memory used by the rest of the frame doesn't
            // count. The counter belongs to the current thread, which keeps other tests out of the
            // sum.
            var before = GC.GetAllocatedBytesForCurrentThread();
            // The scale swings between 0.1 and 2.1 and repeats after 40 frames, so it stays above
            // zero.
            painter.Apply(Matrix3x2.CreateScale(1.1f + MathF.Sin(frame * MathF.Tau / 40)));
            painter.Draw(sprite, new Rect(0, 0, 512, 512), Color.White);
            painter.DrawText(run, 72, new Vector2(100), new TextInk(Color.White, Gold, 0.095f, Ink));
            allocated += GC.GetAllocatedBytesForCurrentThread() - before;
        });
        _world.Snap(width: 270, height: 480);
        // Two full swings warm everything up, so that every size has been drawn before the texture
        // memory is noted.
        for (; frame < 80; frame++) Screenshots.Offscreen.Draw(_world);
        var textures = Screenshots.Offscreen.Statistics.TextureBytes;

        // Setting allocated to 0 forgets the warm-up. The frame number goes on from 80, so the
        // same sizes come round twice more and must need nothing new.
        for (allocated = 0; frame < 160; frame++) Screenshots.Offscreen.Draw(_world);

        Assert.Equal(textures, Screenshots.Offscreen.Statistics.TextureBytes);
        Assert.Equal(0, allocated);
    }

    [Fact]
    public void PicturesThatAreNoLongerShownGiveTheirMemoryBackAndReturnWhenWanted()
    {
        string[] ramps = ["gold", "red", "blue", "leaf", "pink", "teal", "iron", "wood", "lime", "s", "common", "coral"];
        // The sketch reads these on each draw, so assigning them changes the picture shown in the
        // next frame.
        var (shown, size) = ("ui-window:gold", 750);
        Sketch.Add(_world, painter => painter.Draw(_world.Art.Get(shown), new Rect(0, 0, size, size), Color.White));
        _world.Snap(width: 1080, height: 1920);
        foreach (var ramp in ramps)
        {
            // Twelve ramps times four entries make 48 pictures, shown one after another, so memory
            // would pile up if none were given back.
            foreach (var (name, side) in new[] { ("ui-window", 750), ("tile-rare", 660), ("tile-epic", 660), ("ui-window", 1600) })
            {
                (shown, size) = ($"{name}:{ramp}", side);
                Screenshots.Offscreen.Snap(_world);
            }
        }

        // With size 0 the sketch goes on running but shows nothing, so over the next 130 frames
        // the earlier pictures count as no longer used.
        size = 0;
        for (var frame = 0; frame < 130; frame++) Screenshots.Offscreen.Draw(_world);

        // Shifting by 20 bits turns bytes into whole mebibytes, rounded down.
        Assert.InRange(Screenshots.Offscreen.Statistics.TextureBytes >> 20, 0, 96);
        (shown, size) = ("ui-window:gold", 750);
        // Asks for the very first picture again, to prove that giving back its memory doesn't stop
        // it from being made anew.
        Screenshots.Offscreen.Snap(_world).Shows("#FFF3DA", 400, 400);
    }

    [Fact]
    public void EverythingThePainterCanDoFitsInFewCalls()
    {
        Sketch.Add(_world, painter =>
        {
            new Backdrop(_world.Art, "menu-hall").Draw(painter, painter.VisibleArea, new Vector2(540, 1310), scale: 1.65f);
            Shapes(painter);
            Pictures(painter);
            Texts(painter);
        });

        _world.Snap("painter");

        // The lower bound of 1 keeps an empty frame from passing. The upper one fails when a
        // change makes the painter break up its batches, for instance between shapes, pictures and
        // texts.
        Assert.InRange(Screenshots.Offscreen.Statistics.Calls, 1, 20);
    }

    static void Shapes(Painter painter)
    {
        painter.Glow(new Vector2(540, 1100), 470, Gold.WithAlpha(0.55f));
        painter.Rays(new Vector2(540, 1100), 700, Gold.WithAlpha(0.5f), turnDegrees: 5);
        painter.RoundedBox(new Rect(40, 1400, 300, 144), 44, Ink.WithAlpha(0.27f));
        painter.RoundedOutline(new Rect(40, 1400, 300, 144), 44, 8, Gold);
        painter.Arc(new Vector2(460, 1470), 60, 24, Gold, sweepDegrees: 250);
        painter.Ellipse(new Rect(400, 1280, 280, 50), Ink.WithAlpha(0.27f));
        painter.Line([new(new(600, 1520), 4, Gold), new(new(700, 1420), 14, Gold), new(new(800, 1520), 24, Ink)]);
        painter.Gradient(new Rect(840, 1420, 200, 100), Gold, Ink, horizontal: true);
    }

    void Pictures(Painter painter)
    {
        var art = _world.Art;
        var hero = art.Get("yasuhiro");
        // The parts of the figure share one rectangle. Taking the scaled root away from 540, 1300
        // puts the root itself on that point, so a new scale has to be changed in both places.
        foreach (var part in hero.Parts)
            painter.Draw(part, new Rect(new Vector2(540, 1300) - hero.Root * 1.85f, hero.Size * 1.85f), Color.White);

        Look[] looks = [Look.Plain, Look.Grey, Look.Locked, Look.White, Look.Round];
        // Tiles of 150 every 170 units: the fifth starts at 720 and ends at 870, just before the
        // radial coin at 890.
        for (var i = 0; i < looks.Length; i++)
            painter.Draw(art.Get("tile-epic"), new Rect(40 + i * 170, 1580, 150, 150), Color.White, looks[i]);
        painter.DrawRadial(art.Get("icon-coin"), new Rect(890, 1580, 150, 150), 0.7f, Color.White);
        painter.DrawTiled(art.Get("star-full"), new Rect(40, 1760, 290, 100), Color.White);
        // The order matters from here on: the fill lies on its track and the ribbon on the window,
        // and Texts later writes over both.
        painter.DrawSliced(art.Get("ui-progress/track"), new Rect(360, 1770, 680, 64), Color.White);
        painter.DrawSliced(art.Get("ui-progress/fill:gold"), new Rect(360, 1770, 420, 64), Color.White);
        painter.DrawSliced(art.Get("ui-window"), new Rect(60, 100, 960, 620), Color.White);
        painter.DrawSliced(art.Get("ui-ribbon:gold"), new Rect(20, 50, 1040, 148), Color.White);
    }

    void Texts(Painter painter)
    {
        var fonts = _world.Fonts;
        var title = new TextInk(Color.White, Gold, 0.095f, Ink, Drop: 0.06f, Spacing: 0.035f);
        painter.DrawText(fonts.Display.Shape("VICTORY! 1,234 勝利 승리"), 60, new Vector2(170, 132), title);
        painter.DrawText(fonts.Display.Shape("Tiny label 00:42 Größe ¿Qué? Œuf"), 26, new Vector2(120, 260), title);
        string[] lines =
            ["The quick brown fox finds 25% more.", "Élève, größer, ação, mañana", "ゲームを続けますか？", "游戏 遊戲 계속하시겠습니까"];
        for (var i = 0; i < lines.Length; i++)
            painter.DrawText(fonts.Body.Shape(lines[i]), 28 + i * 6, new Vector2(120, 330 + i * 66), new TextInk(Ink));
        // The tint stays on for whatever follows, so it is set right before the last text and
        // fades that one alone.
        painter.Tint = Color.White.WithAlpha(0.6f);
        painter.DrawText(fonts.Display.Shape("Fading"), 84, new Vector2(120, 640), title);
    }

    Snapshot Draw(Action<Painter> draw)
    {
        Sketch.Add(_world, draw);
        return _world.Snap(width: 1080, height: 1920);
    }
}
