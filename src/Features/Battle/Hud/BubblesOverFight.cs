using Brimvale.Common.BubblePopups;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.BubblePopups;

namespace Brimvale.Features.Battle.Hud;

/// <summary>
/// Closes a description once there was time to read it: the fight goes on behind it, and who only watches presses nothing for minutes.
/// </summary>
public sealed class BubblesOverFight : Component
{
    float _readingSeconds = 8;

    IPanelService _panels;
    IBubblePopupsService _bubbles;
    float _secondsLeft;

    // In a pause nothing is missed, and under another panel the bubble is that one's.
    bool IsFightSeen => Clock.DeltaTime > 0 && CanvasGroup.AlphaOf(Object) > 0;

    void Construct(IPanelService panels, IBubblePopupsService bubbles) => (_panels, _bubbles) = (panels, bubbles);

    protected override void OnEnabled() => _panels.OnPanelOpen += Begin;

    protected override void OnDisabled() => _panels.OnPanelOpen -= Begin;

    protected override void OnUpdate()
    {
        if (_secondsLeft <= 0 || !IsFightSeen) return;
        _secondsLeft -= Clock.RealDeltaTime;
        if (_secondsLeft <= 0) _bubbles.HideAllBubbles();
    }

    void Begin(Type panel)
    {
        if (panel == typeof(UIBubblePopupsPanel)) _secondsLeft = _readingSeconds;
    }
}
