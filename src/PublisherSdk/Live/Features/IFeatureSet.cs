namespace Zarnok.Live.Offers;

/// <summary>A feature made of others, which are bought one at a time or all together.</summary>
public interface IFeatureSet : IFeature
{
    List<IFeature> Features { get; set; }
    IFeature? SelectedFeature { get; set; }

    Reward? CombineFeaturesRewards();
    void PurchaseAllFeatures();
}

public interface IFeatureSet<T> where T : IFeature
{
    List<T> Features { get; set; }
}
