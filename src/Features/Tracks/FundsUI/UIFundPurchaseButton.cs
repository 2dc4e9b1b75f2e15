using Brimvale.Common.Funds;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Funds;

/// <summary>The price and worth of one paid track; hidden once it is bought, and where a stage has no such track.</summary>
public sealed class UIFundPurchaseButton : Component
{
    Text _priceText, _valueText;

    IFundTrackServiceItem? _track;
    Action<IFundTrackServiceItem>? _onClick;

    public EFundTrackType TrackType { get; set; }

    public void Show(IFundStageServiceItem stage, Action<IFundTrackServiceItem> onClick)
    {
        (_track, _onClick) = (stage.GetTrackItem(TrackType), onClick);
        Object.SetActive(_track is { IsPurchased: false });
        if (_track == null) return;
        _priceText.Value = _track.CostInfo?.GetCostTextWithIcon() ?? "";
        _valueText.SetKey("fund.worth", (int)MathF.Round(_track.PurchaseValue * 100));
    }

    void BUTTON_OnClick() => _onClick?.Invoke(_track!);
}
