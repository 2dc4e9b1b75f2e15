using Brimvale.Engine.Definitions;

namespace Brimvale.UI.BubblePopups;

/// <summary>The templates of the bubbles that every feature may show.</summary>
public sealed class BubblePopupsConfig : Definition
{
    public Template<TextBubble> TextBubblePrefab;
    public Template<TextBubble> BlackTextBubblePrefab;
    public Template<TextBubble> BlackTextDownBubblePrefab;
    public Template<TextWithTitleBubble> TextWithTitleBubblePrefab;
    public Template<RewardsPreviewBubble> RewardsPreviewBubblePrefab;
}
