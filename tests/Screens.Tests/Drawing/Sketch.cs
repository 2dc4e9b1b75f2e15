/*
 * Gives a test's delegate a place in the world: Add hangs it on a new object in the interface
 * layer, and it runs again whenever the world is drawn.
 */
using Brimvale.Engine;
using Brimvale.Engine.Drawing;

namespace Brimvale.Screens.Tests.Drawing;

/// <summary>Draws whatever a test says, in interface coordinates.</summary>
sealed class Sketch(Action<Painter> draw) : Drawable
{
    protected override bool InScreenSpace => true;

    public static Sketch Add(World world, Action<Painter> draw) =>
        world.CreateObject("sketch").AddComponent(new Sketch(draw) { Layer = SortingLayer.Interface });

    protected override void Draw(Painter painter) => draw(painter);
}
