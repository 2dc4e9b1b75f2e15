using Brimvale.Common.Units;

namespace Brimvale.UI.Pantheon;

/// <summary>In or on what the troops of a grade are shown, and how large.</summary>
public sealed class PantheonUnitStand
{
    public UnitGradeType Grade;
    public string Sprite = "";
    public float Zoom = 1;
}

static class PantheonUnitStands
{
    public static PantheonUnitStand For(this List<PantheonUnitStand> stands, UnitGradeType grade) =>
        stands.Find(stand => stand.Grade == grade) ?? stands[0];
}
