/*
 * Shows bubbles by opening a panel for each request. The methods for the known kinds pair a
 * template from the config with an action that fills the bubble, and Show passes both to
 * ShowCustomBubble, which packs them with the position into the panel's data. Nothing is filled
 * here: the action travels with the data to be run on the finished bubble.
 */
using System.Numerics;
using Brimvale.Common.BubblePopups;
using Brimvale.Common.PanelService;
using Brimvale.Common.Rewards;

namespace Brimvale.UI.BubblePopups;

public sealed class BubblePopupsService(BubblePopupsConfig config, IPanelService panelService) : IBubblePopupsService
{
    /// <summary>
    /// The panel data holds this service, which lets a panel reach the event.
    /// </summary>
    public event Action? OnHideAllBubbles;

    public void ShowTextBubble(string text, Vector2 screenPosition, SceneObject? panelParent = null) =>
        Show(config.TextBubblePrefab, bubble => bubble.Show(text), screenPosition, panelParent);

    public void ShowBlackTextBubble(string text, Vector2 screenPosition, SceneObject? panelParent = null) =>
        Show(config.BlackTextBubblePrefab, bubble => bubble.Show(text), screenPosition, panelParent);

    public void ShowBlackTextDownBubble(string text, Vector2 screenPosition, SceneObject? panelParent = null, float overrideWidth = 0)
    {
        void Fill(TextBubble bubble)
        {
            // A width of 0 or less leaves the template's own.
            if (overrideWidth > 0) bubble.SetWidth(overrideWidth);
            bubble.Show(text);
        }

        Show(config.BlackTextDownBubblePrefab, Fill, screenPosition, panelParent);
    }

    public void ShowTextWithTitleBubble(
        string title, string text, Vector2 screenPosition, SceneObject? panelParent = null, float overrideWidth = 0)
    {
        void Fill(TextWithTitleBubble bubble)
        {
            bubble.Show(title, text);
            if (overrideWidth > 0) bubble.SetWidth(overrideWidth);
        }

        Show(config.TextWithTitleBubblePrefab, Fill, screenPosition, panelParent);
    }

    public void ShowRewardsPreviewBubble(IEnumerable<IRewardInfo> rewards, Vector2 screenPosition, SceneObject? panelParent = null) =>
        Show(config.RewardsPreviewBubblePrefab, bubble => bubble.Show(rewards), screenPosition, panelParent);

    /// <summary>
    /// Takes any template, and the action may be null when the bubble needs no filling.
    /// </summary>
    public void ShowCustomBubble(
        Template bubblePrefab, Action<BaseBubble>? initAction, Vector2 screenPosition, SceneObject? panelParent = null) =>
        panelService.Open<UIBubblePopupsPanel>(panelParent, new BubblePopupsPanelData(this, bubblePrefab, screenPosition, initAction));

    public void HideAllBubbles() => OnHideAllBubbles?.Invoke();

    /// <summary>
    /// The cast holds as long as the action is given a bubble made from this same prefab; another
    /// kind would throw.
    /// </summary>
    void Show<T>(Template<T> prefab, Action<T> fill, Vector2 screenPosition, SceneObject? panelParent) where T : BaseBubble =>
        ShowCustomBubble(prefab, bubble => fill((T)bubble), screenPosition, panelParent);
}
