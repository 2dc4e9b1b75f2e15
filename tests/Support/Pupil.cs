using System.Numerics;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.PanelService;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Common.Tutorial;
using Brimvale.Engine;
using Brimvale.Engine.Interface;
using Brimvale.UI.CardUpgrades;
using Brimvale.UI.MainMenu;
using Brimvale.UI.Widgets;

namespace Brimvale.Testing;

/// <summary>Presses what a lesson points at, and clicks through what that brings up.</summary>
public sealed class Pupil(TestGame game)
{
    const int LiftedOrder = 12000;
    const float QuietSeconds = 2;
    const float SecondsBetweenLooks = 0.2f;

    static readonly string[] WaysOn = ["goOn", "skip", "continue", "next"];

    /// <summary>What the pointer is on.</summary>
    public Box? Target => game.World.FindAll<Canvas>()
        .Find(canvas => canvas is { OverrideSorting: true, SortingOrder: LiftedOrder })?.Object.GetComponent<Box>();

    public bool IsFree => !Panels.IsOpen<ITutorialPanel>();

    IPanelService Panels => game.Get<IPanelService>();

    bool AreRewardsFlying => Panels.IsOpen<IRewardFlyPanel>() || game.Get<IRewardIconsService>().InRewardFlow();

    bool IsShownSomething => Panels.IsOpen<IPanelAboveLessons>() || Panels.IsOpen<IUIPlayerLevelUpPanel>()
        || Panels.IsOpen<IUIFeatureUnlockPanel>() || Panels.IsOpen<IUICardsUnlockPanel>()
        || game.World.Find<CardUpgradeAnimationPanel>() != null;

    /// <summary>Goes on until something is pointed at; null when the game has left the player alone for a while.</summary>
    public Box? AwaitPointer()
    {
        for (var (quiet, spent) = (0f, 0f); quiet < QuietSeconds; spent += SecondsBetweenLooks)
        {
            game.World.Run(SecondsBetweenLooks);
            game.ThrowOnErrors();
            if (Target is { } target && game.Player.CanPress(target)) return target;
            if (spent > 60) throw new TimeoutException($"No pointer, and no end: {string.Join(" | ", game.Player.VisibleTexts)}");
            quiet = IsFree && !IsShownSomething && !AreRewardsFlying ? quiet + SecondsBetweenLooks : 0;
            if (Array.Find(WaysOn, game.Player.CanPress) is { } way) game.Player.Press(way);
            else if (IsShownSomething) game.Player.Tap(game.World.Screen.Size * new Vector2(0.5f, 0.9f));
        }
        return null;
    }

    /// <summary>Follows the pointer until none comes, or for so many clicks.</summary>
    /// <returns>The names of what was pressed, with blanks between them.</returns>
    public string Follow(int clicks = 20, Action<Box>? look = null)
    {
        List<string> pressed = [];
        while (pressed.Count < clicks && AwaitPointer() is { } target)
        {
            look?.Invoke(target);
            if (TextUnderTheFrame(target) is { } text) throw new InvalidOperationException($"The frame covers '{text.PlainText}'.");
            pressed.Add(NameOf(target));
            game.Player.Press(target);
        }
        return string.Join(' ', pressed);
    }

    Text? TextUnderTheFrame(Box target)
    {
        var frame = game.World.FindAll<Image>().Find(image => image is { IsActiveAndEnabled: true, Object.Name: "focus" });
        var isOnTop = frame?.Object.GetComponent<Canvas>()?.SortingOrder > LiftedOrder;
        return isOnTop
            ? target.Object.GetComponentsInChildren<Text>()
                .Find(text => !text.LettersRect.IsEmpty && StrokesOf(frame!.ScreenRect).Any(text.LettersRect.Overlaps))
            : null;
    }

    /// <summary>Each corner of the frame is an L.</summary>
    static IEnumerable<Rect> StrokesOf(Rect frame) =>
        from size in new[] { new Vector2(56, 21), new Vector2(21, 56) }
        from x in new[] { frame.Left, frame.Right - size.X }
        from y in new[] { frame.Top, frame.Bottom - size.Y }
        select new Rect(x, y, size.X, size.Y);

    // Which piece of gear comes first is a matter of chance.
    static string NameOf(Box target) => target.Object.GetComponentInChildren<UIGearItemVisual>() != null
        ? "piece"
        : (target.GetComponentInParent<UITabBarButton>()?.Object ?? target.Object).Name;
}
