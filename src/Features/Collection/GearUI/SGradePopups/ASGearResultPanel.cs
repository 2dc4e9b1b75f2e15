/*
 * Holds the ending that the creation and enhancement result panels share. A derived panel first
 * dresses _itemToEnhance as the piece looked before, then runs Forge as a coroutine. Forge waits
 * for the smith's show to finish, and then swaps the piece for the reward and slides in its power
 * text.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.Audio;
using Brimvale.Common.Gear;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Gear;

/// <summary>A piece in the smith's hands, which turns into the reward when he is done.</summary>
public abstract class ASGearResultPanel<T> : UIPanel<T> where T : UIPanelData
{
    protected UISGradeGridItemEV _itemToEnhance;
    protected Transform _piece;
    UIRewardDisplay _resultItem;
    Text _powerText;
    ForgeShow _show = new();
    IAudioService _audioService;
    ILocalizationService _texts;

    void Construct(IAudioService audio, ILocalizationService texts) => (_audioService, _texts) = (audio, texts);

    protected IEnumerator Forge(ISGradeGearServiceItem item, IRewardInfo reward)
    {
        yield return _show.Play(_piece, _audioService);
        _itemToEnhance.Object.SetActive(false);
        _resultItem.Display(reward);
        _piece.JPunch(new Vector2(0.25f), 0.4f);
        // Describes the level the item has now, which can be above the one the cell showed before
        // the swap.
        _powerText.Value = item.SGradeDefinition.DescribeLevel(item.SGradeEnchantmentLevel, _texts);
        _powerText.Object.Parent.JShowSlideUp();
    }
}
