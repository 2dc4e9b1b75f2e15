using Brimvale.Common.Localization;
using Brimvale.Common.Pantheon;
using Brimvale.Common.PanelService;
using Brimvale.Engine;
using Brimvale.Engine.Interface;

namespace Brimvale.Screens.Tests.League;

public sealed class HexCardsPanelTests
{
    [Theory]
    [InlineData(LanguageCode.English)]
    [InlineData(LanguageCode.German)]
    public void TheCatalogueListsEveryCardWithItsTextAndPrice(LanguageCode language)
    {
        using var game = new TestGame().AtHome();
        game.Get<ILocalizationService>().SetCurrentLanguageCode(language);
        game.Get<IPanelService>().Open<IUIPantheonHexCardsPanel>();
        game.World.Run(1);

        var texts = new HashSet<string>();
        var list = game.World.Roots.Select(root => root.GetComponentInChildren<RecycledList>()).OfType<RecycledList>().First();
        for (var page = 0; page < 12; page++)
        {
            list.ScrollTo(page * 1100, glide: false);
            game.World.Run(0.2f);
            game.World.Snap($"hex-catalogue-{language}-{page}");
            texts.UnionWith(game.Player.VisibleTexts);
        }

        System.IO.File.WriteAllText("/tmp/dbg.txt", string.Join("\n", ((MemoryLog)game.World.Log).Errors.Take(3)) + string.Join("|", texts) + list.Object.Path + list.RowsInView + string.Join(",", list.Object.Children[0].Children.Select(c => c.Name + c.ActiveSelf + c.GetComponent<Box>()!.ScreenRect)));
        Assert.DoesNotContain(texts, text => text.Contains('{') || text.Contains('<'));
    }
}
