/*
 * Builds the course for one list of runners and plays their hops. Initialise lays sections up to
 * the leader's stone, creates the runners with their ways and delays, and gives the camera the
 * player to follow. After that each late update moves the runners with their stones and sorts them
 * for drawing, and Celebrate is a routine that the panel runs at the end. Stones and runners are
 * added and never removed, so Initialise is meant for one call per scene.
 */
using System.Collections;
using System.Numerics;
using Brimvale.Common.LiveEvents;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Events.ChapterRace;

/// <summary>Stepping stones up a river of lava, on which everybody hops from where they last stood to where they stand now.</summary>
public sealed class ChapterRaceLavaScene : Component
{
    public const int STARS_TO_STONES_CONVERSION_RATE = 5;
    const int CheeringGroups = 5;
    const float SecondsBetweenCheers = 0.2f, SecondsBetweenRounds = 0.25f;

    Box _river;
    SceneObject _sectionsContainer, _runners;
    Template<ChapterRaceLavaSection> _lavaSectionPrefab;
    Template<ChapterRaceAvatar> _avatarPrefab;
    Transform _avatarInitialPosition;
    ChapterRaceLavaSceneCameraController _cameraController;
    float _sectionHeight = 960, _heightBesideSections = 900;
    float _delayFromPlayer = 1.2f, _maxDelayBetweenAvatarAnims = 0.24f;

    readonly List<ChapterRaceSteppingStone> _stones = [];
    readonly List<ChapterRaceAvatar> _avatars = [];
    readonly IRandom _dice = new SeededRandom(1);
    IInstantiator _instantiator;

    public ChapterRaceLavaSceneCameraController CameraController => _cameraController;

    /// <summary>The player's first.</summary>
    public IReadOnlyList<ChapterRaceAvatar> Avatars => _avatars;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    /// <param name="players">By rank.</param>
    public void Initialise(IReadOnlyList<ChapterRacePlayerInfo> players)
    {
        // The list must hold at least one runner, and the local player among them, or Max or First
        // throws.
        BuildPath(players.Max(player => StoneOf(player.NewProgression)));

        // The player goes first to become the first resident of their stone. That gives them its
        // main slot, and makes GetRandomPosition keep passing rivals out of it.
        var own = CreateAvatar(players.First(player => player.IsLocalPlayer), delay: 0);
        // Rivals wait for the player only if the player moves at all. Each rival that travels
        // pushes the next one back by up to 0.24 seconds, while those who stand still add nothing.
        // The avatar halves the sum, so the first rival sets off after 0.6 seconds.
        var delay = own.IsTravelling ? _delayFromPlayer : 0;
        foreach (var rival in players.Where(player => !player.IsLocalPlayer))
        {
            if (CreateAvatar(rival, delay).IsTravelling) delay += _dice.Range(0, _maxDelayBetweenAvatarAnims);
        }

        // The positions of the slots are read next, so the new sections must be laid out by then.
        World.Interface.UpdateLayout();
        PlaceAvatars();
        _cameraController.Follow(own);
    }

    /// <summary>Those in view jump for joy, in turns that are spread over the places.</summary>
    public IEnumerator Celebrate(float seconds)
    {
        var end = Clock.RealTime + seconds;
        var seen = _avatars.Where(avatar => avatar.IsVisible).OrderBy(avatar => avatar.Player.Rank).ToList();
        var count = Math.Min(seen.Count, CheeringGroups);
        // With 12 in view there are 5 groups of 12 / 5 = 2, which start at 0, 2, 4, 7 and 9; those
        // left over sit out. With nobody in view there are no groups, and the division is never
        // reached.
        var groups = Enumerable.Range(0, count).Select(group => seen.GetRange(seen.Count * group / count, seen.Count / count)).ToList();
        // The time is checked between rounds, so the last round may run past the end.
        while (Clock.RealTime < end)
        {
            _dice.Shuffle(groups);
            foreach (var group in groups)
            {
                // A group whose members are all in the air loses its turn, without a pause.
                if (_dice.PickOrNone(group.Where(avatar => !avatar.Jumping)) is not { } cheering) continue;

                cheering.Celebrate();
                yield return Wait.RealSeconds(SecondsBetweenCheers);
            }

            yield return Wait.RealSeconds(SecondsBetweenRounds);
        }
    }

    protected override void OnLateUpdate() => PlaceAvatars();

    /// <summary>
    /// 0 to 4 stars are stone 0, 5 to 9 are stone 1, and a negative number counts as 0.
    /// </summary>
    static int StoneOf(int stars) => Math.Max(0, stars) / STARS_TO_STONES_CONVERSION_RATE;

    void BuildPath(int lastStone)
    {
        var sections = 0;
        while (_stones.Count <= lastStone)
        {
            var section = _instantiator.Instantiate(_lavaSectionPrefab, _sectionsContainer);
            section.Transform.LocalPosition = new Vector2(0, -_sectionHeight * sections++);
            // This must come before AddRange, while the count still covers just the earlier
            // sections.
            section.Number(startingNumber: _stones.Count, _dice);
            _stones.AddRange(section.SteppingStones);
        }

        _river.Size = _river.Size with { Y = _heightBesideSections + sections * _sectionHeight };
    }

    ChapterRaceAvatar CreateAvatar(ChapterRacePlayerInfo player, float delay)
    {
        var avatar = _instantiator.Instantiate(_avatarPrefab, _runners);
        avatar.SetData(player, _cameraController);
        _avatars.Add(avatar);

        // A negative last number marks a runner who hasn't been shown yet: they start on the bank
        // and hop over all stones from 0. Otherwise 7 stars last time and 23 now give stones 1, 2
        // and 3 from the loop and stone 4 as the goal. Math.Min keeps the range from running
        // backwards, which would throw, if the stars have gone down.
        var (goal, isNew) = (StoneOf(player.NewProgression), player.LastPurpleStarNumberShown < 0);
        List<LavaWaypoint> way = isNew ? [new(null, _avatarInitialPosition)] : [];
        foreach (var stone in _stones[(isNew ? 0 : Math.Min(goal, StoneOf(player.LastPurpleStarNumberShown)))..goal])
            way.Add(new(stone, player.IsLocalPlayer ? stone.GetMainPosition() : stone.GetRandomPosition()));
        // The goal alone takes a slot through AddAvatar; on the stones before it the runner is
        // just passing.
        way.Add(new(_stones[goal], _stones[goal].AddAvatar(avatar)));
        avatar.MoveBetweenWaypoints(way, delay);
        return avatar;
    }

    // The lower one is drawn in front, and no crowd hides the player.
    void PlaceAvatars()
    {
        _avatars.ForEach(avatar => avatar.KeepFooting());
        // False sorts before true, so the player comes last and is drawn on top. Rounding keeps
        // tiny differences in height from swapping neighbours, who then stay in the order of their
        // creation.
        var backToFront = _avatars.OrderBy(avatar => (avatar.Player.IsLocalPlayer, MathF.Round(avatar.Transform.LocalPosition.Y)));
        foreach (var (index, avatar) in backToFront.Index())
        {
            // Indexes are compared with the children directly, so _runners must hold nothing but
            // the runners.
            if (_runners.Children[index] != avatar.Object) avatar.Object.SiblingIndex = index;
        }
    }
}
