/*
 * Draws one stretch of the road: its rings, its prize and the faces standing on it. Show is called
 * for each redraw and passes to ShowEntry only when the entry has changed; the rest follows from
 * the reached wave. Wave and what is computed from it need an entry, so Show has to come before
 * NodeOf and Celebrate.
 */
using System.Numerics;
using Brimvale.Common.InfiniteWaves;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Places;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Events.InfiniteWaves;

/// <summary>
/// Five waves of the road: four rings and the isle with the prize. It is laid out leading right, and every other is mirrored.
/// </summary>
public sealed class UIInfiniteWavesRoadmapItem : Component
{
    Image _path, _leagueImage;
    List<Image> _rings = [];
    Box _isle;

    /// <summary>Where faces stand: before the first wave, and after each of the five.</summary>
    List<Box> _places = [];

    SceneObject _prize, _glow, _check, _endTail, _start;
    UIRewardDisplay _rewardDisplay;
    Text _waveLabel, _leagueLabel;
    string _effect = "reward-sparks";

    IInfiniteWavesService _waves;
    InfiniteWavesConfig _config;
    RoadmapReward? _entry;

    public int Wave => _entry!.Wave;

    /// <summary>
    /// With four rings, a prize at wave 10 gives 5, the wave on which the stretch below ends.
    /// </summary>
    int WaveBefore => Wave - _rings.Count - 1;

    void Construct(IInfiniteWavesService waves, InfiniteWavesConfig config) => (_waves, _config) = (waves, config);

    public void Show(RoadmapReward entry, int index, bool isLast, int reached, Dictionary<int, Place> faces)
    {
        if (_entry != entry) ShowEntry(entry, side: index % 2 == 0 ? 1 : -1);
        _endTail.SetActive(isLast);
        _start.SetActive(index == 0);
        // Ring 0 stands for WaveBefore + 1. With WaveBefore 5 and 7 waves reached, rings 0 and 1
        // are lit, which are waves 6 and 7.
        foreach (var (step, ring) in _rings.Index()) ring.Sprite = WaveBefore + step < reached ? "ev-waves-node-lit" : "ev-waves-node";

        var isTaken = _waves.PlayingState == PlayingState.Claimed;
        _glow.SetActive(Wave <= reached && !isTaken);
        _check.SetActive(Wave <= reached && isTaken);
        foreach (var (step, place) in _places.Index())
        {
            // The first place is the same wave as the last place of the stretch below, so it is
            // used only in the lowest cell; otherwise a face would show twice.
            var face = step > 0 || index == 0 ? faces.GetValueOrDefault(WaveBefore + step) : null;
            place.GetComponent<UIInfiniteWavesRoadmapAvatar>()!.Show(face);
        }
    }

    /// <summary>
    /// For a prize at wave 10, wave 7 gives ring 1, while wave 10 gives index 4, past the rings,
    /// and so the isle. Wave 0 is raised to the first ring.
    /// </summary>
    public Box NodeOf(int wave) => _rings.ElementAtOrDefault(Math.Max(0, wave - WaveBefore - 1)) ?? _isle;

    public void Celebrate(int wave)
    {
        (wave == Wave ? _prize : NodeOf(wave).Object).JPunch(new Vector2(0.3f), duration: 0.35f);
        if (wave == Wave) World.Effects.Play(_effect, _prize.Transform);
    }

    void ShowEntry(RoadmapReward entry, int side)
    {
        // Mirroring multiplies the positions in place, so doing it again for a new entry would
        // flip the cell back. It happens once, and the cell has to keep the side of its first
        // index.
        if (_entry == null)
        {
            _path.Sprite = side > 0 ? "ev-waves-path-right" : "ev-waves-path-left";
            foreach (var box in _places.Concat(_rings).Append(_isle)) box.At = box.At with { X = box.At.X * side };
        }
        _entry = entry;
        _waveLabel.SetKey("waves.wave", Wave);
        _leagueImage.Object.SetActive(entry.IsLeagueReward);
        _leagueImage.Sprite = _config.GetLeagueIcon(_waves.GetNextLeague());
        _leagueLabel.SetKey(_config.GetLeagueName(_waves.GetNextLeague()));
        _rewardDisplay.Object.SetActive(!entry.IsLeagueReward);
        // A promotion has no preview here; the next league's icon and name stand in its place.
        if (!entry.IsLeagueReward) _rewardDisplay.Display(entry.Reward.GetPreview());
    }
}
