/*
 * Builds the lists of entries under the debug screen's headings. Each Init shows a count and wraps
 * its records in views; Add builds a view and keeps it in LiveDebugUis, through which the
 * heading's switch folds or unfolds the entries. Campaigns and shop sections are built all at
 * once, offers page by page.
 */
using Brimvale.Engine.Interface;
using Zarnok.Live.Offers;
using Zarnok.Live.Offers.Campaigns;
using Zarnok.Live.Shop;

namespace Zarnok.Live.Debugger;

/// <summary>Counts the entries of a list, and folds or unfolds them all.</summary>
public abstract class SubHeader : Foldable
{
    Text _subHeaderCountText;

    public List<KestrovaDebugUI> LiveDebugUis { get; } = [];

    protected void ShowCount(int count) => _subHeaderCountText.Value = $"{count}";

    protected void Add(KestrovaDebugUI view, SceneObject container)
    {
        view.Build(Screen, container);
        // Listed only once built, so a toggle cannot reach a half-made view.
        LiveDebugUis.Add(view);
    }

    protected override void OnToggled(bool isOpen) => LiveDebugUis.ForEach(view => view.label.Toggle(isOpen));
}

public sealed class CampaignSubHeader : SubHeader
{
    public void Init(List<Campaign> campaigns, SceneObject container)
    {
        ShowCount(campaigns.Count);
        foreach (var campaign in campaigns) Add(new CampaignDebugUI(campaign, Kestrova.Context), container);
    }
}

public sealed class ShopSubheader : SubHeader
{
    public void Init(GameShop shop, SceneObject container)
    {
        ShowCount(shop.sections.Length);
        foreach (var section in shop.sections) Add(new ShopDebugUI(section), container);
    }
}

public sealed class OffersSubHeader : SubHeader
{
    public const int FeaturesPerPage = 50;

    SceneObject _contentTR;

    public IFeature[] features { get; private set; } = [];

    public void Init(IFeature[] listed, SceneObject container)
    {
        (features, _contentTR) = (listed, container);
        // Counts the whole list, not the page in view.
        ShowCount(features.Length);
        Screen.Make(Screen.Rows.pagination, container).Init(this);
    }

    /// <summary>
    /// Pages count from 0. Of 120 features, page 1 shows those at index 50 to 99, page 2 the last
    /// 20, and page 3 none.
    /// </summary>
    public void ShowPage(int page)
    {
        // Old views are discarded before the list forgets them; after Clear nothing here could
        // reach their rows.
        LiveDebugUis.ForEach(view => view.Discard());
        LiveDebugUis.Clear();
        foreach (var feature in features.Skip(page * FeaturesPerPage).Take(FeaturesPerPage)) Add(ViewOf(feature), _contentTR);
    }

    /// <summary>
    /// Chooses by the feature's class, not its type text; whatever is neither NPO nor Spin gets the
    /// common view.
    /// </summary>
    static OffersDebugUI ViewOf(IFeature feature) => feature switch
    {
        NPO set => new NpoOffersDebugUI(set),
        Spin wheel => new WheelOfferDebugUI(wheel),
        _ => new OffersDebugUI(feature),
    };
}
