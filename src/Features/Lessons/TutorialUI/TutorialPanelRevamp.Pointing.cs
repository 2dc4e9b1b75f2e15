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

    /// <summary>How far the light reaches around the target, and the frame around the light.</summary>
    const float LightMargin = 12, FrameMargin = 10;

    const float ArrowScale = 2 / 3f;
    const float GapBeforeArrow = LightMargin + FrameMargin + 16;

    /// <summary>An arrow stands above a target that is nearer than this to the window's foot.</summary>
    const float RoomForArrow = 300;

    /// <summary>A target that is higher, such as a card, is touched in its middle, others at their edge.</summary>
    const float HighTarget = 300;

    /// <summary>What the hand needs below its tip.</summary>
    const float RoomForHand = 200;

    const float RoomBesideHand = 110;
    const float HandOverlap = 24;
    const float LowHandTurn = 70;

    UIDimWithHole FadeImage;
    Box _focus;

    /// <summary>Holds the focus, the arrow and the hand. Each of the two has its tip at its own position.</summary>
    CanvasGroup _pointers;

    Transform ArrowGroup;
    Transform HandGroup;

    // Below what it points at if there is room: what is taught, and its price, are to be read.
    IEnumerator ShowArrow(ArrowData arrow) =>
        Point(ArrowGroup, arrow.Target, arrow.FuncToClose, arrow.UseFade, animationDuration / 2, target =>
        {
            var (away, turn) = arrow.Direction switch
            {
                Direction.Left => (-Vector2.UnitX, -90),
                Direction.Right => (Vector2.UnitX, 90),
                _ when target.Bottom + RoomForArrow > World.Screen.Size.Y => (-Vector2.UnitY, 0),
                _ => (Vector2.UnitY, 180),
            };
            ArrowGroup.Position = target.Center + away * (target.Size / 2 + new Vector2(GapBeforeArrow + arrow.UpOffset));
            ArrowGroup.LocalRotation = turn;
            ArrowGroup.LocalScale = new Vector2(ArrowScale);
        });

    IEnumerator ShowHand(HandData hand) => Point(HandGroup, hand.Target, hand.FuncToClose, hand.UseFade, animationDuration, target =>
    {
        // It comes from below, or from the side at the window's foot, and of a button it only touches the edge, so that it can be read.
        var isHigh = target.Height > HighTarget;
        var lowest = isHigh ? target.Center.Y : target.Bottom;
        var isLow = lowest + RoomForHand > World.Screen.Size.Y;
        var reach = isLow ? target.Right + RoomForHand : target.Center.X + RoomBesideHand;
        var side = hand.MirrorX || reach > World.Screen.Size.X ? -1 : 1;
        var edge = isLow ? new Vector2(side * target.Width, 0) : new Vector2(0, target.Height);
        HandGroup.Position = hand.HandOffset + (isHigh ? target.Center : target.Center + edge / 2 - Vector2.Normalize(edge) * HandOverlap);
        HandGroup.LocalRotation = isLow ? -LowHandTurn * side : 0;
        HandGroup.LocalScale = new Vector2(side, 1);
    });

    IEnumerator Point(Transform pointer, SceneObject target, Func<bool> isOver, bool useFade, float undimSeconds, Action<Rect> follow)
    {
        pointer.Object.SetActive(true);
        _focus.Object.SetActive(useFade);
        LiftedElement? lifted = null;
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
            PutBack();
        }

        FadeImage.Leave(undimSeconds);
        yield return _pointers.FadeTo(0, animationDuration / 2);

        void PutBack()
        {
            lifted?.PutBack();
            lifted = null;
        }
    }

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
        FadeImage.Hole = target.Grown(LightMargin);

        // A tab reaches to the window's edge, and all four corners are to be seen: they lie on the tab. Any other target covers the frame
        // with what stands out of it, such as a number at its corner.
        var wanted = target.Grown(LightMargin + FrameMargin);
        var frame = wanted.Intersect(new Rect(Vector2.Zero, World.Screen.Size));
        _focus.GetComponent<Canvas>()!.SortingOrder = canvasSortingOrder + (frame == wanted ? -1 : 1);
        _focus.Size = Vector2.Round(frame.Size);
        World.Interface.UpdateLayout();
        _focus.Transform.Position = frame.Center;
    }
}
