/*
 * Shows a hero's illustration and, if the list has an entry for the offer type, an additional
 * visual beside him. The popup calls Initialize right after instantiating the template.
 */
using Brimvale.Common.Heroes;
using Brimvale.Common.Offers;
using Brimvale.Engine.Injection;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Offers;

/// <summary>The hero at the top of an offer's popup, and beside him whatever the kind of offer adds.</summary>
public sealed class UIHeroOfferTopVisual : Component
{
    UIHeroIllustration _uiHeroIllustration;
    List<OfferTemplate> _heroAdditionalPrefabs = [];
    SceneObject _additionalVisualContainer;
    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void Initialize(IHeroDefinition hero, EOfferType offerType)
    {
        var addition = OfferTemplate.Find(_heroAdditionalPrefabs, offerType);
        // With no entry for this offer type the container is hidden instead of standing empty.
        _additionalVisualContainer.SetActive(addition != null);
        // The addition is itself searched for a picture that depends on the offer type.
        if (addition != null) UIOfferPicture.ShowIn(_instantiator.Instantiate(addition.Prefab, _additionalVisualContainer), offerType);

        // Not awaited: Initialize returns at once, and a failed load is only logged.
        _uiHeroIllustration.DisplayAsync(hero).LogFailure("Failed to display UI HeroIllustration: ");
    }
}
