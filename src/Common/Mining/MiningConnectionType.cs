namespace Brimvale.Common.Mining;

/// <summary>The sides on which a block joins its neighbours.</summary>
public enum MiningConnectionType
{
    Zero,
    One_Top, One_Left, One_Bottom, One_Right,
    Two_Option1_TopBottom, Two_Option1_LeftRight,

    // Corners: the named side and the next one against the clock.
    Two_Option2_Top, Two_Option2_Left, Two_Option2_Bottom, Two_Option2_Right,

    // All but the named side.
    Three_Top, Three_Left, Three_Bottom, Three_Right,
    Four,
}
