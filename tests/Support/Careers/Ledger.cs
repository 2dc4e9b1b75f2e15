/*
 * Keeps the books of a career: what each wallet has taken in and from which source, which one-time
 * prizes were paid, and what prizes were worth. Update compares the balances with those of its
 * last call and books the rises. Weigh measures a single claim by the balances before and after
 * it, and Note prices the gain. The two don't affect each other, so a weighed gain is also booked
 * by the next Update. Both rest on Balances, whose names serve as keys.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;
using Brimvale.Common.Guild;
using Brimvale.Common.Heroes;
using Brimvale.Common.Jokers;
using Brimvale.Common.Mining;
using Brimvale.Common.Offers;
using Brimvale.Common.Pets;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;

namespace Brimvale.Testing;

/// <summary>Counts what a career earns, by watching the wallets rise.</summary>
sealed class Ledger(Career career)
{
    /// <summary>
    /// Earned never falls; Held is the balance at the last Update. A wallet not seen before counts
    /// as empty, so what a career starts with is booked as earned.
    /// </summary>
    readonly Dictionary<string, (double Earned, double Held)> _wallets = [];

    readonly HashSet<string> _receipts = [];

    TestGame Game => career.Game;

    /// <summary>To be called for whatever can be had only once in a career.</summary>
    public void Sign(string prize)
    {
        if (!_receipts.Add(prize)) throw new InvalidOperationException($"This was paid twice: {prize}.");
    }

    /// <summary>Another machine may be paid the same, once.</summary>
    public void Forget(Action receipts)
    {
        // Receipts signed while the action runs are dropped again, and older ones stay. A prize
        // among the older ones still can't be signed for during the action.
        var before = _receipts.ToList();
        receipts();
        _receipts.IntersectWith(before);
    }

    /// <summary>What each prize was worth: so many of the next things that its currencies buy.</summary>
    public List<(int Day, string Source, double Worth)> Prizes { get; } = [];

    /// <summary>What each source has brought of each wallet.</summary>
    public Dictionary<(string Source, string Wallet), double> Sources { get; } = [];

    /// <summary>Call it between any two things that could earn and spend the same.</summary>
    /// <param name="source">What has happened since the last call.</param>
    public void Update(string source = "battles and screens")
    {
        foreach (var (name, amount) in Balances())
        {
            var (earned, held) = _wallets.GetValueOrDefault(name);
            // From 100 to 150 books 50. Had 30 of that been spent before this call, the balance
            // would be 120 and only 20 booked.
            if (amount > held) Sources[(source, name)] = Sources.GetValueOrDefault((source, name)) + amount - held;
            // A fall leaves Earned alone but lowers Held, so the next rise is measured from there.
            _wallets[name] = (earned + Math.Max(0, amount - held), amount);
        }
    }

    /// <param name="claim">Brings one prize, or none.</param>
    public void Weigh(string source, Action claim)
    {
        // The wishes are taken before the claim, so the prize is valued at the prices of that
        // moment.
        var (wishes, before) = (Wish.All(Game), Balances());
        claim();
        // Zip pairs by position, which works because Balances lists the same wallets in the same
        // order each time.
        Note(source, wishes, before.Zip(Balances(), (old, now) => (old.Name, now.Amount - old.Amount)));
    }

    /// <summary>Bundles are not bought, but looked at.</summary>
    public void WeighOffers()
    {
        var wishes = Wish.All(Game);
        IEnumerable<IOfferServiceItem> offers =
            [.. Game.Get<IOneTimeOffersService>().GetOffers(), .. Game.Get<ILimitedTimeOffersService>().GetOffers()];
        foreach (var offer in offers)
        {
            // Only rewards that have an amount can be priced; whatever else is in a bundle adds
            // nothing to its worth.
            Note("bundles", wishes, OfferContents.Of(offer).Rewards.Select(reward => reward.GetPreview()).OfType<IAmountRewardInfo>()
                .Select(info => (Wish.WalletOf(info), (double)info.GetAmount())));
        }
    }

    void Note(string source, Dictionary<string, Wish> wishes, IEnumerable<(string Name, double Gain)> gains)
    {
        // Falls, and wallets that no wish asks for, are left out. A gain of 500 coins at a price
        // of 250 and 30 hero tokens at 60 makes 2 + 0.5 = 2.5.
        var worth = gains.Where(gain => gain.Gain > 0 && wishes.ContainsKey(gain.Name)).Sum(gain => gain.Gain / wishes[gain.Name].Price);
        // With two days in the list, the prize is booked on day 3.
        if (worth > 0) Prizes.Add((career.Days.Count + 1, source, worth));
    }

    /// <summary>What must be the same before and after a restart.</summary>
    public string Possessions() => $"{Game.Get<IMainChapterService>().GetTopCompletedChapter()} chapters, "
        + $"{Game.Get<IBlueStarsService>().GetAmount()} blue stars, {Game.Get<IYellowStarsService>().GetAmount()} yellow stars, "
        + string.Join(", ", Balances().Select(balance => $"{balance.Amount} {balance.Name}"));

    public Dictionary<string, double> Figures()
    {
        // Brings the earned sums up to date; a rise not yet booked goes to the default source.
        Update();
        var (heroes, gear) = (Game.Get<IHeroesService>(), Game.Get<IGearService>());
        // The player level is given one higher than the service counts it, and the mean gear level
        // is 0 when nothing is worn.
        Dictionary<string, double> figures = new()
        {
            ["chapters won"] = Game.Get<IMainChapterService>().GetTopCompletedChapter(),
            ["player level"] = Game.Get<IPlayerLevelService>().GetPlayerLevel() + 1,
            ["heroes"] = heroes.UnlockedHeroesCount,
            ["first hero's level"] = heroes.GetHeroServiceItems()[0].GetLevel(),
            ["mean card level"] = Game.Get<ICardUpgradeService>().GetUnlockedItems().Average(card => card.Level),
            ["mean gear level"] = gear.EquippedItems.Select(piece => piece.Level).DefaultIfEmpty().Average(),
            ["S gear pieces"] = gear.SGradeItems.Count,
            ["depth of the mine"] = (double)Game.Get<IMiningService>().GetDepth(),
            ["blue stars"] = Game.Get<IBlueStarsService>().GetAmount(),
            ["yellow stars"] = Game.Get<IYellowStarsService>().GetAmount(),
            ["stats"] = Strength.Of(Game)["stats"],
        };
        // Each wallet gives two figures, such as "coins earned" and "coins held", so renaming one
        // in Balances renames its figures too.
        foreach (var (name, (earned, held)) in _wallets) (figures[$"{name} earned"], figures[$"{name} held"]) = (earned, held);
        return figures;
    }

    (string Name, double Amount)[] Balances() =>
    [
        ("coins", (double)Game.Get<ICoinsService>().GetAmount()),
        ("diamonds", Game.Get<IDiamondsService>().GetAmount()),
        ("hero tokens", Game.Get<IHeroTokensService>().GetAmount()),
        ("card shards", Game.Get<ICardUpgradeService>().GetUnlockedItems().Sum(card => card.ShardsAmount)),
        ("hero cards", Game.Get<IHeroesService>().GetHeroServiceItems().Sum(hero => hero.GetHeroCardsAmount())),
        ("hero jokers", Game.Get<IJokersService>().GetAmount(JokerType.Hero)),
        ("rare jokers", Game.Get<IJokersService>().GetAmount(JokerType.Rare)),
        ("epic jokers", Game.Get<IJokersService>().GetAmount(JokerType.Epic)),
        ("designs", Enum.GetValues<GearSlotType>().Sum(Game.Get<IDesignsService>().GetDesignsAmount)),
        ("rare keys", Game.Get<IChestKeysService>().GetRareKeysAmount()),
        ("epic keys", Game.Get<IChestKeysService>().GetEpicKeysAmount()),
        ("S keys", Game.Get<IChestKeysService>().GetSKeysAmount()),
        ("pet eggs", Game.Get<IPetEggsService>().Amount),
        ("pet food", Game.Get<IPetFoodService>().Amount),
        ("spirit stones", Game.Get<ISpiritStonesService>().Amount),
        ("everstones", Game.Get<IEverStonesService>().Amount),
        ("S gear tokens", Game.Get<ISGearTokensService>().Amount),
        ("charm keys", Game.Get<ICharmKeysService>().GetAmount()),
        ("guild tokens", Game.Get<IGuildTokensService>().GetAmount()),
    ];
}
