/*
 * Checks how the guild chat list scrolls and whose face it shows, using a real recycled list and
 * scroller but messages made up here. The constructor builds a canvas, a list of fixed size and
 * the cell template, and joins them in the scroller. Tests hand it successive windows of messages
 * and compare the offset, so the varied lengths of the messages matter.
 */
using Brimvale.Common.Customization;
using Brimvale.Common.Guild;
using Brimvale.Common.Players;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.UI.Guilds;

namespace Brimvale.Screens.Tests.Guilds;

public sealed class GuildChatListTests : IDisposable
{
    static readonly DateTime Noon = new(2026, 3, 2, 12, 0, 0);

    readonly TestGame _game = new TestGame().AtHome(1);
    readonly RecycledList _list;
    readonly UIGuildChatScroller _scroller;

    public GuildChatListTests()
    {
        var root = _game.World.CreateObject("chat");
        root.AddComponent(new Canvas());
        _list = root.AddComponent<Box>().Add<RecycledList>("list");
        _list.Size = new(1080, 1500);
        var instantiator = _game.Get<IInstantiator>();
        var cells = instantiator.Instantiate<UIGuildChatItem>(_game.Get<Engine.Templates.ContentCatalog>().Template("chat-cells"), root);
        _scroller = new UIGuildChatScroller(_list, cells, instantiator);
    }

    [Fact]
    public void NewsMoveOnlyThoseWhoReadTheNewest()
    {
        List<IGuildChatMessageData> all = [.. Enumerable.Range(0, 400).Select(id => Said(id))];
        Assert.True(_scroller.UpdateItems(all[..300]));
        Assert.True(_scroller.IsAtBottom());
        // A range of a List is a new list, so false means that the contents were compared and not
        // the reference.
        Assert.False(_scroller.UpdateItems(all[..300]));

        Assert.True(_scroller.UpdateItems(all[..301]));
        Assert.True(_scroller.IsAtBottom());

        // The oldest go while new ones come, and the line that is read stays where it is.
        _list.Offset = _list.StartOf(150) + 10;
        _game.World.Step();
        Assert.True(_scroller.UpdateItems(all[100..400]));
        // The window now starts at message 100, so message 150 has moved to index 50. The offset
        // must follow it, still 10 past its start.
        Assert.Equal(_list.StartOf(50) + 10, _list.Offset, 0.5f);
        Assert.False(_scroller.IsAtBottom());
    }

    [Fact]
    public void AnEarlierMessageShowsThePlayersPresentFace()
    {
        var (users, looks) = (_game.Get<IUserInfoService>(), _game.Get<ICustomizationService>());
        // Made before the avatar changes. Afterwards, the old and the present face couldn't be
        // told apart.
        var sender = users.CreateRankedUserInfo(users.GetPlayerUserInfo(), users.GetPlayerBattleUserInfo(), score: 0, rank: 0);
        // Takes an unlocked avatar that isn't the default one, so that the face really changes.
        looks.EquipAvatar(looks.Avatars.First(face => face is { IsUnlocked: true, Definition.IsDefaultEquipped: false }));

        _scroller.UpdateItems([Said(0) with { Author = sender }]);
        _game.World.Step();

        var face = _list.Object.GetComponentsInChildren<Portrait>().Single();
        Assert.Equal(looks.EquippedAvatar.Definition.Icon, face.Sprite);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Senders change every three messages: 0 to 2 are ann's, 3 to 5 bob's. The text has 1 to 30
    /// words, which gives rows of different heights.
    /// </summary>
    static Entry Said(int id) => new(id, id / 3 % 2 == 0 ? "ann" : "bob", string.Join(' ', Enumerable.Repeat($"word{id}", id % 30 + 1)));

    /// <summary>
    /// Serves as both the list entry and the message inside it, so GetMessageObject can return the
    /// entry itself.
    /// </summary>
    sealed record Entry(int Id, string Sender, string Words) : IGuildChatMessageData, IGuildChatMessage
    {
        /// <summary>
        /// Counts in the record's equality as any instance field does, so a seen entry no longer
        /// equals an unseen one with the same values.
        /// </summary>
        bool _seen;

        public IRankedUserInfo? Author { get; init; }

        public ChatMessageType GetChatMessageType() => ChatMessageType.Message;
        public object GetMessageObject() => this;
        public DateTime GetCreatedDate() => Noon;
        public bool GetSeen() => _seen;
        public void SetSeen() => _seen = true;
        public int GetID() => Id;
        public string GetSenderID() => Sender;
        public string GetContent() => Words;
        public long GetCreatedUnix() => 0;
        public bool GetReportedByUser() => false;
        public IRankedUserInfo? GetSenderUserInfo() => Author;
    }
}
