/*
 * Puts two avatar cells on a stage whose template is added to the game's content for this test,
 * and checks their marks before and after a press. The cells hand the pressed icon's id to Select,
 * which marks the matching cell and clears the other.
 */
using Brimvale.Common.Players;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Templates;
using Brimvale.UI.PlayerInfo;

namespace Brimvale.Screens.Tests;

public sealed class AvatarGridTests
{
    const string Stage = """
        <Object>
          <Canvas sortingOrder="20000" />
          <Dim alpha="0.95" />
          <AvatarGridCell id="owned" place="420,900 200" />
          <AvatarGridCell id="wanted" place="660,900 200" />
        </Object>
        """;

    [Fact]
    public void ACellShowsItsLockAndTellsWhichIconWasChosen()
    {
        using var game = new TestGame(content: ContentCatalog.Of(ContentFolder.Locate()).With("templates/trial.xml", Stage)).AtHome();
        var stage = game.Get<IInstantiator>().Instantiate(game.Get<ContentCatalog>().Template("trial"));
        var (cells, icons) = (stage.GetComponentsInChildren<AvatarGridItem>(), game.Get<IPlayerInfoService>().GetAvatarIconDefinitions());
        // The first cell is unlocked and chosen, the second locked and not chosen.
        foreach (var (index, cell) in cells.Index()) cell.Initialize(icons[index], isUnlocked: index == 0, isSelected: index == 0, Select);
        game.World.Run(1);
        Assert.Equal(["owned/chosen", "wanted/lock"], Marks());

        game.Player.PressWhenReady("wanted");
        game.World.Snap("mail/icon-cells");
        // A locked icon can be chosen too: the choice moves over and the lock stays.
        Assert.Equal(["wanted/chosen", "wanted/lock"], Marks());

        string[] Marks() => Array.FindAll(["owned/chosen", "owned/lock", "wanted/chosen", "wanted/lock"], game.Player.Sees);

        void Select(string id)
        {
            foreach (var cell in cells) cell.SetSelected(cell.GetAvatarIconId() == id);
        }
    }
}
