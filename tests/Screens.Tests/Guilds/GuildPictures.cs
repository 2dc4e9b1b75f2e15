using BackendHttp;
using Brimvale.Common.Guild;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Currencies;

namespace Brimvale.Screens.Tests.Guilds;

public sealed class GuildPictures
{
    [Fact]
    public void Draw()
    {
        using var game = new TestGame(bind: GuildTown.Bind).AtHome(20);
        game.WithLevelOf(FeatureEnum.Guild);
        game.World.Run(3);
        game.World.Snap("guild/tab");
        game.Player.PressWhenReady("guildsTab");
        game.World.Run(1.5f);
        game.World.Snap("guild/intro");
        for (var i = 0; i < 4; i++) { game.Player.PressWhenReady("next"); game.World.Run(1); if (i == 1) game.World.Snap("guild/intro3"); }
        game.World.Snap("guild/explorer-empty");
        game.Get<IDiamondsService>().SetAmount(120);
        var town = game.Get<GuildTown>();
        town.Found("The Late Risers", "crimson/lion", GuildJoiningPolicy.OPEN, "Bramble", "Odile", "Pocket");
        town.Found("WWWWWWWWWWWWWWWWWWWW", "teal/owl", GuildJoiningPolicy.JOIN_REQUEST_ONLY, "WWWWWWWWWWWWWWWWWWWW");
        game.Player.PressWhenReady("reroll");
        game.World.Run(1);
        game.World.Snap("guild/explorer");
        game.Player.PressWhenReady("create");
        game.World.Run(1);
        game.World.Snap("guild/create");
        game.World.FindAll<Brimvale.Engine.Interface.TextField>().First(f => f.Object.Name == "name").Value = "Dry Sailors";
        game.Player.PressWhenReady("create");
        game.World.Run(2);
        game.World.Snap("guild/hub");
        Assert.Equal(70, game.Get<IDiamondsService>().GetAmount());
        game.Player.PressWhenReady("back");
        game.World.Run(2);
        game.World.Snap("guild/tab-member");
        game.ThrowOnErrors();
    }
}
