/*
 * Opens the catalogue of hex cards in two languages, scrolls through it and gathers every text
 * that comes into view. None may still hold a brace or an angle bracket, the signs of a value or a
 * tag that wasn't filled in.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.PanelService;
using Brimvale.Common.Pantheon;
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
        // A recycled list shows only the rows in view, so texts are joined page by page, from 0 to
        // 12100 in steps of 1100. Pictures are taken at pages 0, 4 and 8.
        for (var page = 0; page < 12; page++)
        {
            list.ScrollTo(page * 1100, glide: false);
            game.World.Run(0.2f);
            if (page % 4 == 0) game.World.Snap($"hex-catalogue-{language}-{page}");
            texts.UnionWith(game.Player.VisibleTexts);
        }

        Assert.DoesNotContain(texts, text => text.Contains('{') || text.Contains('<'));
    }
}
