using System.Collections.Concurrent;
using Brimvale.Common.Data;
using Brimvale.Common.PanelService;
using Brimvale.Engine.Interface;
using Brimvale.UI.FightPanel;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.Screens.Tests.Tours;

/// <summary>Whoever has taken one of several gifts on a screen can take the others too, without leaving it.</summary>
public sealed class TakingTests
{
    const float SecondsToShowRewards = 1.5f;
    const int MostPresses = 12;

    /// <summary>How the texts of buttons end that give something for nothing. So does whatever has a red badge.</summary>
    static readonly string[] GiftKeys = ["claim", "claimAll", "free", "collect"];

    /// <summary>Of these, not all that look like gifts can be had at once.</summary>
    static readonly Dictionary<string, string> Exceptions = new()
    {
        ["BountyRoadPanel free"] = "a step opens the next, up to one that costs",
    };

    [Fact]
    public void AllGiftsOfAScreenAreTakenInOneVisit()
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(TourTests.Chosen(), named =>
        {
            var (name, tour) = named;
            foreach (var last in StopsWithGifts(tour))
            {
                using var game = tour.Start();
                foreach (var stop in tour.Stops[..(last + 1)]) Tour.GoTo(stop, game);
                foreach (var fault in TakeAll(game)) faults.Add($"{name}, {tour.Stops[last].Screen}: {fault}");
            }
        });

        Assert.True(faults.IsEmpty, string.Join('\n', faults.Order()));
    }

    /// <summary>
    /// Of each panel but home, whose badges lead elsewhere, the stop at which it shows the most gifts of one kind, if there are several.
    /// </summary>
    static List<int> StopsWithGifts(Tour tour)
    {
        var stops = new Dictionary<Type, (int Gifts, int Stop)>();
        using var game = tour.Start();
        foreach (var (index, stop) in tour.Stops.Index())
        {
            Tour.GoTo(stop, game);
            var (panel, gifts) = (TopPanel(game).GetType(), KindsOfGifts(game).Select(kind => kind.Value).DefaultIfEmpty().Max());
            if (panel != typeof(FightPanel) && gifts > Math.Max(1, stops.GetValueOrDefault(panel).Gifts)) stops[panel] = (gifts, index);
        }

        return [.. stops.Values.Select(found => found.Stop)];
    }

    /// <returns>The kinds of which some gave something and others didn't.</returns>
    static IEnumerable<string> TakeAll(TestGame game)
    {
        var (panel, vain) = (TopPanel(game), new HashSet<Control>());
        foreach (var (kind, shown) in KindsOfGifts(game).Where(kind => kind.Value > 1).ToList())
        {
            var taken = 0;
            while (taken < shown && Gifts(game).Find(gift => KindOf(gift) == kind && !vain.Contains(gift)) is { } next)
            {
                var before = Saves(game);
                game.Player.Press(next);
                game.World.Run(SecondsToShowRewards);
                ReturnTo(panel, game);

                // It was a choice of one.
                if (TopPanel(game) != panel) yield break;
                if (Saves(game) == before) vain.Add(next);
                else taken++;
            }

            if (taken > 0 && taken < shown && !Exceptions.ContainsKey($"{panel.GetType().Name} {kind}"))
                yield return $"of {shown} '{kind}' only {taken} gave something";
        }
    }

    // A gift may have a popup of its own, with another button, before the rewards are shown.
    static void ReturnTo(IUIPanel panel, TestGame game)
    {
        for (var presses = 0; presses < MostPresses && TopPanel(game) != panel; presses++)
        {
            if (game.Player.CanPress("claim")) game.Player.Press("claim");
            else game.Player.Back();
            game.World.Run(0.5f);
        }

        game.World.Run(1);
    }

    static List<Control> Gifts(TestGame game) =>
    [
        .. game.World.FindAll<Text>().Where(text => text is UIBadge { Sprite: null, Ramp: null }
                || GiftKeys.Any(end => text.Key?.EndsWith(end, StringComparison.OrdinalIgnoreCase) == true))
            .Where(text => text.IsActiveAndEnabled).Select(text => text.Object.GetComponentInParent<Control>()).OfType<Control>().Distinct()
            .Where(game.Player.CanPress),
    ];

    /// <summary>What has no name is a tab.</summary>
    static IEnumerable<KeyValuePair<string, int>> KindsOfGifts(TestGame game) =>
        Gifts(game).CountBy(KindOf).Where(kind => kind.Key != nameof(Button));

    static string KindOf(Control gift) => gift.Object.Name.TrimEnd([.. "0123456789"]);

    static string Saves(TestGame game) => game.Get<IDataHandler>().SerializeDataToJson();

    static IUIPanel TopPanel(TestGame game) => ((UIPanelService)game.Get<IPanelService>()).TopPanel;
}
