using System.Numerics;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.BubblePopups;

/// <summary>
/// Shows tooltips that point at a place in the window and close at the next press. With a <c>panelParent</c> a bubble becomes a child of
/// the panel around that object, and goes with it.
/// </summary>
public interface IBubblePopupsService
{
    event Action? OnHideAllBubbles;

    void ShowTextBubble(string text, Vector2 screenPosition, SceneObject? panelParent = null);

    void ShowBlackTextBubble(string text, Vector2 screenPosition, SceneObject? panelParent = null);

    /// <summary>A dark bubble that hangs below the place; a width of 0 follows the text.</summary>
    void ShowBlackTextDownBubble(string text, Vector2 screenPosition, SceneObject? panelParent = null, float overrideWidth = 0);

    void ShowTextWithTitleBubble(
        string title, string text, Vector2 screenPosition, SceneObject? panelParent = null, float overrideWidth = 0);

    void ShowRewardsPreviewBubble(IEnumerable<IRewardInfo> rewards, Vector2 screenPosition, SceneObject? panelParent = null);

    /// <summary>Shows a feature's own bubble, which the action fills once it exists.</summary>
    void ShowCustomBubble(Template bubblePrefab, Action<BaseBubble>? initAction, Vector2 screenPosition, SceneObject? panelParent = null);

    void HideAllBubbles();
}
