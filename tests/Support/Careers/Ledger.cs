using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.Mining;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;

namespace Brimvale.Testing;

/// <summary>Counts what a career earns, by watching the wallets rise.</summary>
sealed class Ledger(TestGame game)
{
    readonly Dictionary<string, (double Earned, double Held)> _wallets = [];

    /// <summary>Call it between any two things that could earn and spend the same.</summary>
    public void Update()
    {
        foreach (var (name, amount) in Balances())
        {
            var (earned, held) = _wallets.GetValueOrDefault(name);
            _wallets[name] = (earned + Math.Max(0, amount - held), amount);
        }
    }

    public Dictionary<string, double> Figures()
    {
        Update();
        var (heroes, gear) = (game.Get<IHeroesService>(), game.Get<IGearService>());
        Dictionary<string, double> figures = new()
        {
            ["chapters won"] = game.Get<IMainChapterService>().GetTopCompletedChapter(),
            ["player level"] = game.Get<IPlayerLevelService>().GetPlayerLevel() + 1,
            ["heroes"] = heroes.UnlockedHeroesCount,
            ["first hero's level"] = heroes.GetHeroServiceItems()[0].GetLevel(),
            ["mean card level"] = game.Get<ICardUpgradeService>().GetUnlockedItems().Average(card => card.Level),
            ["mean gear level"] = gear.EquippedItems.Select(piece => piece.Level).DefaultIfEmpty().Average(),
            ["S gear pieces"] = gear.SGradeItems.Count,
            ["depth of the mine"] = (double)game.Get<IMiningService>().GetDepth(),
            ["blue stars"] = game.Get<IBlueStarsService>().GetAmount(),
            ["yellow stars"] = game.Get<IYellowStarsService>().GetAmount(),
            ["stats"] = Strength.Of(game)["stats"],
        };
        foreach (var (name, (earned, held)) in _wallets) (figures[$"{name} earned"], figures[$"{name} held"]) = (earned, held);
        return figures;
    }

    (string, double)[] Balances() =>
    [
        ("coins", (double)game.Get<ICoinsService>().GetAmount()),
        ("diamonds", game.Get<IDiamondsService>().GetAmount()),
        ("hero tokens", game.Get<IHeroTokensService>().GetAmount()),
        ("hero cards", game.Get<IHeroesService>().GetHeroServiceItems().Sum(hero => hero.GetHeroCardsAmount())),
        ("hero jokers", game.Get<IJokersService>().GetAmount(JokerType.Hero)),
        ("designs", Enum.GetValues<GearSlotType>().Sum(game.Get<IDesignsService>().GetDesignsAmount)),
        ("rare keys", game.Get<IChestKeysService>().GetRareKeysAmount()),
        ("epic keys", game.Get<IChestKeysService>().GetEpicKeysAmount()),
        ("S keys", game.Get<IChestKeysService>().GetSKeysAmount()),
        ("pet eggs", game.Get<IPetEggsService>().Amount),
        ("pet food", game.Get<IPetFoodService>().Amount),
        ("spirit stones", game.Get<ISpiritStonesService>().Amount),
        ("everstones", game.Get<IEverStonesService>().Amount),
    ];
}
