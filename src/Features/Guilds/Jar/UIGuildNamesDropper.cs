using System.Numerics;
using Brimvale.Common.Guild;
using Brimvale.Engine.Interface;
using Brimvale.UI.Customization;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>Lets the names of those who have given a turn rise around the jar, one after another.</summary>
public sealed class UIGuildNamesDropper : Component
{
    /// <summary>With so many members names come as fast as they may.</summary>
    const float Crowd = 25;

    Template _namePrefab;
    float _size = 250;
    float _animHeight = 200;
    float _rotationRange = 20;
    float _minDelay = 0.5f;
    float _maxDelay = 2;

    readonly List<UIGuildNameDropItem> _items = [];

    /// <summary>Only for show, so it takes nothing from the game's own chance.</summary>
    readonly Random _chance = new(1);

    IInstantiator _instantiator;
    List<IGuildMember> _members = [];
    double _nextAnim;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void SetParticipants(List<IGuildMember> members)
    {
        _members = members;
        foreach (var item in _items) item.Stop();
        WaitForNext();
    }

    protected override void OnUpdate()
    {
        if (_members.Count == 0 || Clock.RealTime < _nextAnim) return;
        WaitForNext();
        SpawnName(_members[_chance.Next(_members.Count)]);
    }

    void WaitForNext()
    {
        var delay = float.Lerp(_minDelay, _maxDelay, Maths.Clamp01(1 - _members.Count / Crowd));
        _nextAnim = Clock.RealTime + delay * (0.5 + _chance.NextDouble() / 2);
    }

    void SpawnName(IGuildMember member)
    {
        if (_items.Find(each => !each.Object.ActiveSelf) is not { } item)
            _items.Add(item = _instantiator.Instantiate<UIGuildNameDropItem>(_namePrefab, Object));
        item.Initialize(member);
        item.Animate(_chance.NextSingle() * MathF.Tau, _size, _animHeight, _rotationRange);
    }
}

public sealed class UIGuildNameDropItem : Component
{
    const float Seconds = 1.5f;

    CanvasGroup _canvasGroup;
    Text _nameText;
    UIPlayerAvatarWithFrame _avatarWithFrame;

    public void Initialize(IGuildMember member)
    {
        var user = member.GetProfile().GetUserInfo();
        _avatarWithFrame.ShowPlayer(user);
        _nameText.ShowPlayerName(user);
    }

    /// <summary>Rises from a point of the circle, away from the middle, and is free again when it has faded.</summary>
    public void Animate(float angle, float size, float animHeight, float rotationRange)
    {
        Stop();
        Object.SetActive(true);
        var start = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * size;
        var tilt = rotationRange * start.X / size;
        var up = Vector2.Transform(-Vector2.UnitY, Matrix3x2.CreateRotation(float.DegreesToRadians(tilt)));
        (Transform.LocalPosition, Transform.LocalRotation) = (start, tilt);
        Transform.MoveLocalTo(start + up * animHeight, Seconds).Eased(Ease.EaseOutQuad).InRealTime();
        _canvasGroup.Fade(1, 0, Seconds).Eased(Ease.EaseInQuad).OnComplete(Stop);
    }

    public void Stop()
    {
        Transform.KillTweens();
        World.Tweens.Kill(_canvasGroup);
        Object.SetActive(false);
    }
}
