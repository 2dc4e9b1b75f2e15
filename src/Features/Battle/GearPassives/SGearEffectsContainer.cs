using Brimvale.Common.Gear;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Holds the templates of the effects that a unit can be given, and is the parent of those that it has.</summary>
public sealed class SGearEffectsContainer : Component
{
    List<Template> effectsPrefabs = [];

    public IReadOnlyList<Template> EffectsPrefabs => effectsPrefabs;

    /// <summary>The first template whose effect is of that kind.</summary>
    public Template? Find(SGearEffectDefinition kind) => effectsPrefabs.Find(template =>
        template.RootComponents.Any(effect => SGearPassiveEffectBase.GetDefinitionId(effect) == kind.GetDefinitionId()));
}
