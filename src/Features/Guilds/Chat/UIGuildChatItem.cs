using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>
/// How the chat's entries look and how high they are. What one member says on one day, with nothing in between, is a run: its first message
/// has the member's face and name, and its last a tail.
/// </summary>
public sealed class UIGuildChatItem : Component
{
    const int SystemKind = 0, JoinRequestKind = 1, OwnKind = 2, OtherKind = 3;

    Template _systemMessage, _joinRequestMessage, _playerMessage, _otherPlayerMessage;
    float _systemHeight = 96;
    float _joinRequestHeight = 176;

    /// <summary>Above and below the words of a message.</summary>
    float _margins = 56;

    /// <summary>What a face and a name add.</summary>
    float _headerHeight = 56;

    /// <summary>Measures messages; it has their style, and their width.</summary>
    Text _ruler;

    readonly Dictionary<string, float> _heights = [];

    public static object IdOf(IGuildChatMessageData data) => data.GetMessageObject() switch
    {
        IGuildChatMessage message => message.GetID(),
        IGuildSystemEvent happening => happening.GetID(),
        IGuildJoinRequest request => (request.GetProfile().GetUserInfo().UserID, data.GetChatMessageType()),
        var other => other,
    };

    /// <summary>Both are messages of one sender on one day.</summary>
    public static bool IsSameRun(IGuildChatMessageData? one, IGuildChatMessageData? other) =>
        one?.GetMessageObject() is IGuildChatMessage first && other?.GetMessageObject() is IGuildChatMessage second
        && first.GetSenderID() == second.GetSenderID() && one.GetCreatedDate().Date == other.GetCreatedDate().Date;

    public int KindOf(IGuildChatMessageData data) => data.GetMessageObject() switch
    {
        IGuildSystemEvent => SystemKind,
        IGuildJoinRequest => JoinRequestKind,
        IGuildChatMessage message when message.GetSenderUserInfo()?.GetUserInfo().IsLocalPlayer == true => OwnKind,
        _ => OtherKind,
    };

    public Template TemplateOf(int kind) => kind switch
    {
        SystemKind => _systemMessage,
        JoinRequestKind => _joinRequestMessage,
        OwnKind => _playerMessage,
        _ => _otherPlayerMessage,
    };

    public float GetCellViewSize(IGuildChatMessageData data, IGuildChatMessageData? previousData) => data.GetMessageObject() switch
    {
        IGuildSystemEvent => _systemHeight,
        IGuildJoinRequest => _joinRequestHeight,
        IGuildChatMessage message => HeightOf(message.GetContent()) + _margins + (IsSameRun(data, previousData) ? 0 : _headerHeight),
        _ => 0,
    };

    float HeightOf(string words)
    {
        if (!_heights.TryGetValue(words, out var height)) _heights[words] = height = MathF.Ceiling(_ruler.HeightOf(words, _ruler.Size.X));
        return height;
    }
}

/// <summary>One entry of the chat. A new one gives a little hop.</summary>
public abstract class AChatCell : Component
{
    public void Initialize(IGuildChatMessageData data, IGuildChatMessageData? previous, IGuildChatMessageData? next)
    {
        Transform.KillTweens();
        Transform.LocalScale = System.Numerics.Vector2.One;
        Show(data, previous, next);
        if (!data.GetSeen() && data.GetChatMessageType() != ChatMessageType.System)
            Transform.PunchScale(new(0.06f), 0.2f, vibrato: 2).InRealTime();
    }

    protected abstract void Show(IGuildChatMessageData data, IGuildChatMessageData? previous, IGuildChatMessageData? next);
}
