/*
 * Points an arrow or a hand at a target until the lesson's condition is met. ShowArrow and
 * ShowHand differ in their placement callback and undim time, while Point runs the shared loop:
 * each frame it finds the target's box, lifts the target, surrounds it with the focus and calls
 * the placement. A target that cannot be pressed hides everything, and after a while the lesson is
 * interrupted. The positions use a y axis that grows downwards.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Tutorial;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Tutorial;

public sealed partial class TutorialPanelRevamp
{
    const float PointerDelay = 0.3f;
    const float SecondsUntilTargetIsLost = 0.5f;
    const float FocusMargin = 20;
    const float EdgeMargin = 8;

    /// <summary>An arrow that would stand nearer than this to the top of the window stands below its target.</summary>
    const float RoomForArrow = 300;

    /// <summary>What the hand needs below its target.</summary>
    const float RoomForHand = 180;

    const float RoomBesideHand = 110;
    const float HandOverlap = 24;
    const float LowHandTurn = 70;

    UIDimWithHole FadeImage;
    Box _focus;

    /// <summary>Holds the focus, the arrow and the hand. Each of the two has its tip at its own position.</summary>
    CanvasGroup _pointers;

    Transform ArrowGroup;
    Transform HandGroup;

    IEnumerator ShowArrow(ArrowData arrow) =>
        Point(ArrowGroup, arrow.Target, arrow.FuncToClose, arrow.UseFade, animationDuration / 2, target =>
        {
            var side = arrow.Direction == Direction.Up && target.Top < RoomForArrow ? Direction.Down : arrow.Direction;
            var (away, turn) = side switch
            {
                Direction.Left => (-Vector2.UnitX, -90),
                Direction.Right => (Vector2.UnitX, 90),
                Direction.Down => (Vector2.UnitY, 0),
                _ => (-Vector2.UnitY, 0),
            };
            // The tip stands outside the edge by UpOffset. A target 100 high and centred at y 200
            // has its top at 150, so an Up arrow turns to Down and, with an offset of 20, lands at
            // y 270.
            ArrowGroup.Position = target.Center + away * (target.Size / 2 + new Vector2(arrow.UpOffset));
            ArrowGroup.LocalRotation = turn;
            ArrowGroup.LocalScale = new Vector2(1, side == Direction.Down ? -1 : 1);
        });

    IEnumerator ShowHand(HandData hand) => Point(HandGroup, hand.Target, hand.FuncToClose, hand.UseFade, animationDuration, target =>
    {
        // It comes from below, or from the side at the window's foot, and only touches the edge: what it points at is to be read.
        var isLow = target.Bottom + RoomForHand > World.Screen.Size.Y;
        // How far right the hand would extend. A low target ending at x 950 gives 1130, so in a
        // window 1080 wide the hand is mirrored to the left.
        var reach = isLow ? target.Right + RoomForHand : target.Center.X + RoomBesideHand;
        var side = hand.MirrorX || reach > World.Screen.Size.X ? -1 : 1;
        var edge = isLow ? new Vector2(side * target.Width, 0) : new Vector2(0, target.Height);
        // Half the edge leads from the centre to the rim, and the overlap pulls the tip back in:
        // for a height of 100 it lies 26 below the centre, before HandOffset.
        HandGroup.Position = target.Center + edge / 2 - Vector2.Normalize(edge) * HandOverlap + hand.HandOffset;
        HandGroup.LocalRotation = isLow ? -LowHandTurn * side : 0;
        HandGroup.LocalScale = new Vector2(side, 1);
    });

    IEnumerator Point(Transform pointer, SceneObject target, Func<bool> isOver, bool useFade, float undimSeconds, Action<Rect> follow)
    {
        pointer.Object.SetActive(true);
        _focus.Object.SetActive(useFade);
        // Null means that nothing is shown at the moment, so the next sight of the target fades
        // the pointers in again.
        LiftedElement? lifted = null;
        // The first wait may last PatienceSeconds. Once the target has been seen, only
        // SecondsUntilTargetIsLost is allowed.
        var (missingFor, patience) = (0f, PatienceSeconds);
        try
        {
            while (!isOver())
            {
                var isCovered = !_panelService.IsTopPanelOfType(typeof(ITutorialPanel))
                    || (IsBehindAReward && target.GetComponentInParent<IPanelAboveLessons>() == null);
                var box = isCovered ? null : PressableBoxOf(target);
                if (box != null)
                {
                    // Has to run before the lift, since it depends on lifted still being null.
                    if (lifted == null) Appear(useFade);
                    lifted ??= LiftedElement.Lift(target, canvasSortingOrder);
                    (missingFor, patience, _utility.LastGuidedFrame) = (0, SecondsUntilTargetIsLost, Clock.Frame);
                    Surround(box.ScreenRect);
                    follow(box.ScreenRect);
                }
                else
                {
                    PutBack();
                    FadeImage.Object.SetActive(false);
                    _pointers.Object.SetActive(false);
                    // Time under another panel does not count against the target, but a destroyed
                    // target ends the lesson even then.
                    if (!isCovered) missingFor += Clock.RealDeltaTime;
                    if (missingFor > patience || target.IsDestroyed)
                    {
                        _utility.Interrupt(ELessonInterruption.TargetLost);
                        yield break;
                    }
                }
                yield return null;
            }
        }
        finally
        {
            // Also runs when the loop is left by yield break or an exception, or the enumerator is
            // disposed, so the target does not stay lifted.
            PutBack();
        }

        FadeImage.Leave(undimSeconds);
        // Only the pointers are waited for; the dimming may still be fading when the coroutine
        // ends.
        yield return _pointers.FadeTo(0, animationDuration / 2);

        void PutBack()
        {
            lifted?.PutBack();
            lifted = null;
        }
    }

    /// <summary>
    /// A target without a Control counts as pressable, one whose Control refuses input does not.
    /// Null is treated by Point as a missing target.
    /// </summary>
    static Box? PressableBoxOf(SceneObject target) =>
        target is { IsDestroyed: false, ActiveInHierarchy: true } && target.GetComponent<Control>() is null or { AcceptsInput: true }
            ? target.GetComponent<Box>()
            : null;

    void Appear(bool useFade)
    {
        if (useFade) FadeImage.Appear(animationDuration);
        _pointers.Object.SetActive(true);
        _pointers.Fade(0, 1, animationDuration / 2).After(PointerDelay);
    }

    void Surround(Rect target)
    {
        FadeImage.HoleCenter = target.Center;

        // A tab reaches to the window's edge, and all four corners are to be seen.
        var frame = target.Grown(FocusMargin).Intersect(new Rect(Vector2.Zero, World.Screen.Size).Grown(-EdgeMargin));
        // A target from x 0 to 200 gets a frame from 8 to 220: the margin is added first, then cut
        // at the window's edge.
        _focus.Size = Vector2.Round(frame.Size);
        // The new size is laid out before the position is set, so keep this order.
        World.Interface.UpdateLayout();
        _focus.Transform.Position = frame.Center;
    }
}
