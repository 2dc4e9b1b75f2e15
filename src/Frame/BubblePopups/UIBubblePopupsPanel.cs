/*
 * Creates a bubble from the prefab in the panel data, lets the caller fill it and pops it in at a
 * screen position. OnShowStart also ties Close to the service's hide event; a press and the back
 * button call Close too. OnHideStart and OnDestroyed both end in DropBubble, which undoes what
 * OnShowStart set up.
 */
using System.Numerics;
using Brimvale.Common.BubblePopups;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.UI.Panels;

namespace Brimvale.UI.BubblePopups;

public sealed record BubblePopupsPanelData(IBubblePopupsService BubblePopupsService, Template BubblePrefab, Vector2 ScreenPosition,
    Action<BaseBubble>? InitializeBubble) : UIPanelData;

/// <summary>Holds one bubble until the next press, which still reaches what lies under it.</summary>
public sealed class UIBubblePopupsPanel : UIPanel<BubblePopupsPanelData>
{
    const float PopSeconds = 0.14f;
    const float PopScale = 0.7f;

    IInstantiator _instantiator;
    BaseBubble? _currentBubble;
    bool _isFirstFrame;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public override void OnShowStart()
    {
        _currentBubble = _instantiator.Instantiate<BaseBubble>(_panelData.BubblePrefab, Object);
        _panelData.InitializeBubble?.Invoke(_currentBubble);
        // Comes after the caller has filled the bubble, so that the layout counts its final
        // content.
        World.Interface.UpdateLayout();
        _currentBubble.Transform.Position = _panelData.ScreenPosition;
        _currentBubble.Transform.LocalScale = new Vector2(PopScale);
        _currentBubble.Transform.ScaleTo(1, PopSeconds).Eased(Ease.EaseOutBack).InRealTime();
        _panelData.BubblePopupsService.OnHideAllBubbles += Close;
        _isFirstFrame = true;
    }

    public override bool OnBackPressed()
    {
        Close();
        return true;
    }

    protected override void OnHideStart() => DropBubble();

    protected override void OnDestroyed() => DropBubble();

    protected override void OnLateUpdate()
    {
        // A click can begin and end within one frame; the one that opened the bubble must not close it.
        if (World.Input.IsPressed || (World.Input.WasPressed && !_isFirstFrame)) Close();
        _isFirstFrame = false;
    }

    void DropBubble()
    {
        // May run twice, on hiding and on destruction: the cleared field skips a second Destroy,
        // and removing a handler that is no longer there does nothing.
        _currentBubble?.Object.Destroy();
        _currentBubble = null;
        _panelData.BubblePopupsService.OnHideAllBubbles -= Close;
    }
}
