using Brimvale.Engine.Interface;

namespace Brimvale.UI.Offers;

/// <summary>Gives a piece of a reward's widget the colour of the cell that it stands in.</summary>
public sealed class UIRewardBackgroundFetcher : Component
{
    Graphic _backgroundImage;

    protected override void OnStarted() =>
        Object.GetComponentInParent<UIBaseOfferRewardDisplay>()?.FetchBackgroundColorFromParent(_backgroundImage);
}
