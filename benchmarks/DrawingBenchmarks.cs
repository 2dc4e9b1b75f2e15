/*
 * Draws three kinds of crowded screen off the window: scattered sprites, a page of text and a
 * popup over scenery. Each benchmark has a setup of its own, tied to it by Target, which calls
 * Open and then fills the new world. The measured call is the same in all three, so their times
 * differ only by the scene. The world isn't stepped between the draws.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Brimvale.Engine;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Platform;

namespace Brimvale.Benchmarks;

/// <summary>Whole frames at 540x960, until the driver has finished. All that a screen shows must fit in 16 ms on software OpenGL.</summary>
public class DrawingBenchmarks
{
    World _world;
    Offscreen _offscreen;

    [GlobalSetup(Target = nameof(ThousandSprites))]
    public void ScatterSprites()
    {
        Open();
        string[] drawings = ["board-ball", "board-peg", "star-full", "dot-boss"];
        for (var i = 0; i < 1000; i++)
        {
            // The four drawings take turns, so sprites made one after the other never share one.
            var sprite = _world.CreateObject().AddComponent(new SpriteRenderer { Drawing = drawings[i % drawings.Length] });
            // A grid of 25 columns and 40 rows. The whole-number division i / 25 gives the row, so
            // x runs from -3.6 to 3.6 and y from -6.6 to 6.66.
            sprite.Transform.LocalPosition = new Vector2(i % 25 * 0.3f - 3.6f, i / 25 * 0.34f - 6.6f);
            sprite.Transform.LocalRotation = i * 7;
        }
    }

    [GlobalSetup(Target = nameof(PageOfText))]
    public void WriteText()
    {
        Open();
        var text = _world.CreateObject(parent: NewCanvas()).AddComponent<Text>();
        text.FontSize = 34;
        text.Size = new Vector2(1000, 1880);
        // The sentence is repeated forty times, each time with its own colour tag.
        text.Value = string.Concat(Enumerable.Repeat("Every fifth strike deals <color=#FFE27A>250%</color> damage and heals. ", 40));
    }

    [GlobalSetup(Target = nameof(PopupOverScenery))]
    public void StackLayers()
    {
        Open();
        var canvas = NewCanvas();
        _world.CreateObject(parent: canvas).AddComponent(new SceneryView { Drawing = "menu-hall", Zoom = 1.65f, FeetLine = 1310 });
        _world.CreateObject(parent: canvas).AddComponent(new Shape { Color = Color.FromRgb(0x2A1845, 0.72f) });
        _world.CreateObject(parent: canvas).AddComponent(new Glow { Size = new Vector2(1800), Alpha = 0.55f });
        _world.CreateObject(parent: canvas).AddComponent(new Rays { Size = new Vector2(2000), Alpha = 0.5f });
        var window = new Image { Sprite = "ui-window", Mode = ImageMode.Sliced, Size = new Vector2(920, 1440) };
        _world.CreateObject(parent: canvas).AddComponent(window);
    }

    [Benchmark]
    public void ThousandSprites() => _offscreen.Draw(_world);

    [Benchmark]
    public void PageOfText() => _offscreen.Draw(_world);

    [Benchmark]
    public void PopupOverScenery() => _offscreen.Draw(_world);

    [GlobalCleanup]
    public void Close()
    {
        _offscreen.Dispose();
        _world.Dispose();
    }

    /// <summary>
    /// Must come first in each setup, since it makes the world to which NewCanvas and the setups
    /// add their objects.
    /// </summary>
    void Open()
    {
        _offscreen = new Offscreen();
        _world = new World(new ConsoleLog());
        _world.Screen.Resize(540, 960);
    }

    SceneObject NewCanvas() => _world.CreateObject().AddComponent<Canvas>().Object;
}
