/*
 * Holds the list of hero definitions and finds them by id. OnLoaded rejects an empty or repeated
 * id with an exception, so a lookup can match one hero at most; an unknown id gives null.
 */
using Brimvale.Common.Heroes;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Heroes;

public sealed class HeroDefinitionProvider : Definition, IHeroDefinitionProvider
{
    /// <summary>The playable heroes, in the order in which they are unlocked.</summary>
    List<HeroDefinition> _heroDefinitions = [];

    public IReadOnlyList<IHeroDefinition> GetDefinitions() => _heroDefinitions;
    public IHeroDefinition? GetDefinition(string id) => _heroDefinitions.Find(hero => hero.Id == id);

    protected override void OnLoaded()
    {
        // CountBy yields each id once with its count, so the ids a, a, b give a with 2, which
        // throws.
        foreach (var (id, count) in _heroDefinitions.CountBy(hero => hero.Id))
        {
            if (id.Length == 0) throw new InvalidDataException("HeroDefinition: Id is null or empty");
            if (count > 1) throw new InvalidDataException($"HeroDefinition: Duplicate id {id}");
        }
    }
}
