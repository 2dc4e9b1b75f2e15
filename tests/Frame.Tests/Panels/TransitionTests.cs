/*
 * Puts each kind of panel transition through the same course: opened and stopped, opened in full,
 * closed, and set to rest. The test holds game time at zero, so a transition that relied on it
 * would never end.
 */
using System.Numerics;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.Frame.Tests.Panels;

public sealed class TransitionTests
{
    [Theory]
    [InlineData(typeof(EmptyTransition))]
    [InlineData(typeof(SimpleFadeTransition))]
    [InlineData(typeof(SimpleMoveTransition))]
    [InlineData(typeof(SimplePunchScaleTransition))]
    [InlineData(typeof(SimpleScaleTransition))]
    [InlineData(typeof(TabTransition))]
    public void ATransitionEndsWhileTheGameIsPausedAndAStoppedOneNeverCallsBack(Type kind)
    {
        using var world = new World();
        world.Clock.TimeScale = 0;
        var panel = world.CreateObject();
        var group = panel.AddComponent<CanvasGroup>();
        var transition = panel.AddComponent((UITransition)Activator.CreateInstance(kind)!);
        List<string> ended = [];

        transition.AnimateOpen(panel.Transform, () => ended.Add("stopped"));
        world.Step();
        // Stopped after one frame. The second that follows gives a callback left behind time to
        // fire and add "stopped" to the list.
        transition.StopWithoutCallback(panel.Transform);
        world.Run(1);
        transition.AnimateOpen(panel.Transform, () => ended.Add("opened"));
        world.Run(1);
        transition.AnimateClose(panel.Transform, () => ended.Add("closed"));
        world.Run(1);
        // Closing may leave the panel faded, shrunk or moved; this must restore full alpha, scale
        // one and position zero without an animation.
        transition.ShowAtRest(panel.Transform);

        Assert.Equal(["opened", "closed"], ended);
        Assert.Equal((1f, Vector2.One, Vector2.Zero), (group.Alpha, panel.Transform.LocalScale, panel.Transform.LocalPosition));
    }
}
