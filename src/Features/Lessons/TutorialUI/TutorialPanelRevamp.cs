using System.Collections;
using Brimvale.Common.Tutorial;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Tutorial;

/// <summary>The lessons' overlay. It serves one request and closes, all on real time, and lets go whenever something goes wrong.</summary>
public sealed partial class TutorialPanelRevamp : UIPanel<UITutorialPanelData>, ITutorialPanel
{
    /// <summary>How long the player is kept waiting with nothing to press.</summary>
    const float PatienceSeconds = 10;

    /// <summary>What is pointed at is lifted to this order: above the overlay's canvas, below that of the pointers.</summary>
    int canvasSortingOrder;

    float animationDuration = 0.3f;
    SceneObject InputBlockerGroup;

    TutorialPanelUtility _utility;
    Routine? _request;

    bool IsBehindAReward => _panelService.IsOpen<IPanelAboveLessons>();

    void Construct(TutorialPanelUtility utility) => _utility = utility;

    public override void OnShowStart() => _request ??= StartRoutine(Serve(_panelData));

    // Heard in OnLateUpdate, as a panel that the lesson has opened may be on top of this one.
    public override bool OnBackPressed() => true;

    protected override void OnEnabled() => _utility.OnInterrupted += OnInterrupted;

    protected override void OnDisabled() => _utility.OnInterrupted -= OnInterrupted;

    protected override void OnLateUpdate()
    {
        if (World.Input.WasBackPressed && _request is { IsDone: false } && !IsBehindAReward) _utility.Interrupt(ELessonInterruption.Escape);
    }

    void OnInterrupted(ELessonInterruption reason)
    {
        if (reason != ELessonInterruption.TargetLost) _request?.Stop();
    }

    IEnumerator Serve(UITutorialPanelData data)
    {
        try
        {
            if (data.BlockInputData is { } block) yield return BlockInput(block.FuncToClose);
            if (data.NewFeatureData is { } feature) yield return ShowNewFeature(feature);
            if (data.IconMovingData is { } icon) yield return MoveIcon(icon);
            if (data.ArrowData is { } arrow) yield return ShowArrow(arrow);
            if (data.HandData is { } hand) yield return ShowHand(hand);
        }
        finally
        {
            if (!IsDestroyed) Close();
        }
    }

    IEnumerator BlockInput(Func<bool> isOver)
    {
        for (var waited = 0f; !isOver(); waited += Clock.RealDeltaTime)
        {
            InputBlockerGroup.SetActive(!IsBehindAReward);
            if (!InputBlockerGroup.ActiveSelf || Clock.Frame - _utility.LastGuidedFrame <= 1) waited = 0;
            if (waited > PatienceSeconds)
            {
                Log.Warning($"[Tutorial] A lesson had nothing to point at for {PatienceSeconds} seconds and lets go.");
                _utility.Interrupt(ELessonInterruption.TimedOut);
                yield break;
            }
            yield return null;
        }
        InputBlockerGroup.SetActive(false);
    }
}
