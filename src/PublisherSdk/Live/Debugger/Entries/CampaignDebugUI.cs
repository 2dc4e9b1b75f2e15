/*
 * Lists a campaign's own values, then the cached cooldown, then an entry for each cached feature
 * record. Build in the base class calls Init once the heading exists, and Init fills the heading
 * last, with the campaign as JSON.
 */
using Newtonsoft.Json;
using Zarnok.Live.Offers;
using Zarnok.Live.Offers.Campaigns;

namespace Zarnok.Live.Debugger;

/// <summary>A campaign, followed by the chains that it keeps while they are under way.</summary>
public sealed class CampaignDebugUI(Campaign campaign, LiveContext context) : KestrovaDebugUI
{
    protected override void Init()
    {
        var cached = campaign.GetCachedData();
        CreateValuePair("Id", campaign.id);
        CreateValuePair("Name", campaign.name);
        CreateValuePair("OffersId", string.Join(',', campaign.offersId));
        // No row at all without a purchase condition, since there is no limit to show.
        if (campaign.GetCondition<PurchaseConditions>() is { } purchases) CreateValuePair("Purchase limit", purchases.purchaseLimit);
        CreateValuePair("Cached cd start date", cached.GetCooldownStartDate().ToString(PurchaseConditions.DateFormat));
        CreateValuePair("Cached cd duration", cached.GetCooldownDuration());
        foreach (var record in cached.GetFeatures()) new OffersDebugUI(record.ToValidFormat(context)).Build(Screen, rootObject);
        label.Init(campaign.name, JsonConvert.SerializeObject(campaign));
    }
}
