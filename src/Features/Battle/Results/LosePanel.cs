/*
 * Presents a lost battle on top of the shared result panel: the fallen hero, the waves reached and
 * the race balls. The first press on close may open an offer instead; the panel then closes from
 * that offer's callback. Without an offer it closes at once. Each showing makes the offer possible
 * again.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Offers;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;
using Brimvale.UI.Offers;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Battle.Results;

public sealed class LosePanel : ResultPanel<LosePanelData>, ILosePanel
{
    const float FillSeconds = 0.7f;
    const float FallSeconds = 0.4f;

    Text _wavesCountText;
    UIProgressBar _wavesBar;
    SceneObject _stars;

    IFomoOffersService _fomoOffers;
    IPopupOfferService _popupOffers;
    OfferSale _sale;
    bool _hasShownFomoOffer;

    /// <summary>The ribbon would hide how the hero falls.</summary>
    protected override float SecondsBeforeRibbon => FallSeconds;

    protected override List<IRewardInfo> Rewards => _panelData.Rewards;
    protected override Action? OnPanelClose => _panelData.OnPanelClose;

    void Construct(IFomoOffersService fomoOffers, IPopupOfferService popupOffers, OfferSale sale) =>
        (_fomoOffers, _popupOffers, _sale) = (fomoOffers, popupOffers, sale);

    public override void OnShowStart()
    {
        // The base displays the hero, so it has to run before the shadow and the death clip are
        // set.
        base.OnShowStart();
        _tolvatRaceWidget.Show(_panelData.TolvatRaceBalls, EAnalyticsPlacementType.main_chapter_lose);
        _hero.DisableShadow();
        _hero.PlayLoopedAnimationClip(ClipNames.Death);
        // The stars stay hidden until FallSeconds have passed, when the ribbon drops as well.
        _stars.SetActive(false);
        World.Tweens.Call(FallSeconds, () => _stars.SetActive(true)).InRealTime().BoundTo(this);
        _wavesCountText.SetKey("result.lose.wave", _panelData.Wave, _panelData.WavesOnChapter);
        var reached = UIProgressBar.ComputeSliderValue(_panelData.Wave, _panelData.WavesOnChapter);
        _wavesBar.Amount = 0;
        // After a wait of 0.2 seconds the bar takes 0.7 to fill, so it is done at 0.9.
        World.Tweens.Between(0, reached, FillSeconds, amount => _wavesBar.Amount = amount).After(0.2f).InRealTime().BoundTo(this);

        _hasShownFomoOffer = false;
        // Only warms the sale up; TryOpenFomoOffer asks for the offer anew, so one that is gone by
        // then does not delay closing.
        if (_fomoOffers.GetFomoOffer() is { } offer) _sale.Warmup(offer.GetOfferConfig().GetOfferType());
    }

    protected override void BUTTON_OnCloseClick()
    {
        if (TryOpenFomoOffer()) _closeButton.SetActive(false);
        else Close();
    }

    /// <summary>The offer stands in the way once; this panel closes when it has been dealt with.</summary>
    bool TryOpenFomoOffer()
    {
        if (_hasShownFomoOffer || _fomoOffers.GetFomoOffer() is not { } offer) return false;
        _hasShownFomoOffer = true;
        _fomoOffers.OnOfferShown();

        // One offer after a battle is enough.
        _popupOffers.RegisterOfferShown();
        _popupOffers.MarkNonStartupOffersAsShown();
        _sale.Open(offer, EAnalyticsPlacementType.fomo_offer, onClosed: () => Close());
        return true;
    }
}
