/*
 * Supplies the common part of an offer's configuration: fields that hold the design data, and
 * getters that expose them as IOfferConfig. Subclasses can replace how rewards are built, when the
 * offer is available and what priority it has.
 */
using Brimvale.Common.Costs;
using Brimvale.Common.Localization;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Common.Offers;

public abstract class OfferConfigBase : Definition, IOfferConfig
{
    EOfferType _offerType;
    StringWithTranslation _name = StringWithTranslation.Empty;
    StringWithTranslation _description = StringWithTranslation.Empty;
    string _analyticsOfferName = "";
    OfferColorSchemeConfig? _offerColorScheme;
    protected List<RewardDefinition> _rewards = [];
    OfferValueDefinition? _offerValueDefinition;
    IAPProductDefinition _iapProductDefinition;
    float _noDiscountPrice;
    /// <summary>
    /// Starts at the same default as a live offer without a priority tag, 100.
    /// </summary>
    int _shopPopupPriority = ShopPopupPriority.Default.Value;

    public EOfferType GetOfferType() => _offerType;
    public StringWithTranslation GetOfferName() => _name;
    public StringWithTranslation GetOfferDescription() => _description;
    public string GetAnalyticsOfferName() => _analyticsOfferName;
    public IOfferColorSchemeConfig? GetOfferColorScheme() => _offerColorScheme;
    public OfferValueDefinition? GetOfferValueDefinition() => _offerValueDefinition;
    /// <summary>
    /// One definition can yield several rewards, so the results are flattened in definition order.
    /// Each call builds a new list, and changing it leaves the definitions as they are.
    /// </summary>
    public virtual List<IReward> GetRewards(Container container) => [.. _rewards.SelectMany(reward => reward.GetReward(container))];
    public IIAPProductDefinition GetIAPProductDefinition() => _iapProductDefinition;
    public float GetNoDiscountPrice() => _noDiscountPrice;
    /// <summary>
    /// Available unless a subclass says otherwise.
    /// </summary>
    public virtual bool IsAvailable() => true;
    public virtual int GetShopPopupPriority() => _shopPopupPriority;
}
