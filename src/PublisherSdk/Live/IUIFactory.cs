using Zarnok.Live.Offers;

namespace Zarnok.Live;

/// <summary>Shows the features that the queue releases. The next one comes when this one's status is set to "Closed".</summary>
public interface IUIFactory
{
    void ShowFeature(IFeature feature);
}
