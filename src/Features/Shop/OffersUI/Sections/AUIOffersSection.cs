using Brimvale.Engine.Injection;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Offers;

/// <summary>A part of the shop's column that lists offers and sells each with one click.</summary>
public abstract class AUIOffersSection : UIPanel
{
    protected SceneObject _content;
    protected IInstantiator _instantiator;
    protected OfferSale _sale;

    public override bool IsOrnament => true;

    void Construct(IInstantiator instantiator, OfferSale sale) => (_instantiator, _sale) = (instantiator, sale);

    protected static void Clear<T>(List<T> cards) where T : Component
    {
        cards.ForEach(card => card.Object.DestroyNow());
        cards.Clear();
    }

    /// <summary>Asking a service for its offers may make it announce a change, which must not start a second rebuild.</summary>
    protected static void Rebuild(ref bool isRunning, Action rebuild)
    {
        if (isRunning) return;

        isRunning = true;
        try
        {
            rebuild();
        }
        finally
        {
            isRunning = false;
        }
    }
}
