/*
 * Writes one missing reward as a line of text, with a painted amount and a translated name put
 * into the exchange template.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;

namespace Brimvale.UI.Exchange;

/// <summary>Something that the player is short of: its picture, and how much of what.</summary>
public class UIDefaultExchangeRewardDisplayItem : UIRewardDisplayItemBase
{
    Text _itemText;
    string _itemTextTemplate = "exchange.item";
    Color _amountHighlightColor = Color.Parse("#FFEB04");
    RewardLooks? _names;

    ILocalizationService _texts;

    void Construct(ILocalizationService texts) => _texts = texts;

    public override void Display(IRewardInfo rewardInfo)
    {
        base.Display(rewardInfo);
        // A reward that carries no amount counts as one.
        var amount = NumberFormatter.Format((rewardInfo as IAmountRewardInfo)?.GetAmount() ?? 1);
        _itemText.SetKey(_itemTextTemplate, TextPainter.Paint(amount, _amountHighlightColor),
            NameOf(rewardInfo) is { } name ? _texts.GetTranslation(name) : "");
    }

    /// <summary>
    /// Display asks this for the name, so a subclass can name its rewards differently without
    /// redoing the text. Null leaves the name blank.
    /// </summary>
    protected virtual StringWithTranslation? NameOf(IRewardInfo rewardInfo) => _names?.Find(rewardInfo)?.Name;
}
