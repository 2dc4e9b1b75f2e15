using Brimvale.Common.Data;
using Brimvale.Common.Utilities;

namespace Brimvale.Features.Heroes;

public sealed class HeroesRepository(IDataHandler handler, HeroesData data, IGuidService guids) : DataRepository<HeroesData>(handler, data)
{
    public IEnumerable<string> HeroIds => _data.Heroes.Select(hero => hero.DefinitionId);

    public HeroData? Find(string heroDefinitionId) => _data.Heroes.Find(hero => hero.DefinitionId == heroDefinitionId);

    public HeroData AddHeroIfNotInRepository(string heroDefinitionId, bool isUnlocked)
    {
        if (Find(heroDefinitionId) is { } known) return known;
        var hero = new HeroData(guids.GenerateGuid(), heroDefinitionId, isUnlocked, level: 1);
        _data.Heroes.Add(hero);
        Save();
        return hero;
    }

    // Two devices each make their own record of a hero. The second must go once it is folded in, or every load would
    // give back the cards that were spent since.
    protected override void OnDataFound()
    {
        var duplicates = _data.Heroes.Where(hero => Find(hero.DefinitionId) != hero).ToList();
        foreach (var duplicate in duplicates)
        {
            Find(duplicate.DefinitionId)!.MergeWith(duplicate);
            _data.Heroes.Remove(duplicate);
        }

        if (duplicates.Count > 0) Save();
    }
}
