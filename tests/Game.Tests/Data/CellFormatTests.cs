/*
 * Checks how single cells of the tables are read, and how times are stored as seconds. Each row of
 * Cells holds a cell, its reader and the expected text; Reads runs the reader and compares what
 * Write makes of the result. Null as expected text means that the reader must refuse the cell, so
 * TryToColor is wrapped to throw as the others do.
 */
using static Game.Data.CellFormats;
using static Game.Tools.TypeConverter;

namespace Game.Tests.Data;

public class CellFormatTests
{
    /// <summary>The cell, how it is read, and what comes out; null when it must be refused.</summary>
    public static TheoryData<string, string, Func<string, object>, string?> Cells => new()
    {
        { "number", "2.5", text => ToFloat(text, 1), "2.5" },
        { "number", "", text => ToFloat(text, 1), "1" },
        { "number", "2,5x", text => ToFloat(text, 1), null },
        { "whole number", " -7 ", text => ToInt(text, 0), "-7" },
        { "whole number", "2.5", text => ToInt(text, 0), null },
        { "flag", "TRUE", text => ToBool(text, false), "True" },
        { "flag", "1", text => ToBool(text, true), "False" },
        { "member", "fire", text => ToEnum(text, Elemental.Ice), "Fire" },
        { "member", "2", text => ToEnum(text, Elemental.Ice), "Plant" },
        { "member", "", text => ToEnum(text, Elemental.Ice), "Ice" },
        { "member", "Fire,Ice", text => ToEnum(text, Elemental.Ice), null },
        { "member", "Water", text => ToEnum(text, Elemental.Ice), null },
        { "tags", "Fire,ICE, Poison,", ToTags, "fire/ice/ poison/" },
        { "ids", "3;0;;5", ToIntsArray, "3/5" },
        { "ids with zeros", "5;;0;7", ToIdsWithZeros, "5/0/7" },
        { "comma ids", "1,2", ToCommaIds, "1/2" },
        { "comma ids", "1,,2", ToCommaIds, null },
        { "comma numbers", "0.5,,0.25", ToCommaFloats, "0.5/0/0.25" },
        { "point", "1.5;-2", text => ToPoint(text, new(8, 9)), "<1.5, -2>" },
        { "point", "4", text => ToPoint(text, new(2, 3)), "<4, 3>" },
        { "point", "", text => ToPoint(text, new(2, 3)), "<2, 3>" },
        { "cells", "(1;0)|(-1;0)|(0;2.5)|x", ToCells, "(1, 0)/(-1, 0)/(0, 2)/(0, 0)" },
        { "strict costs", "103|50;101|5", text => ToStrictCosts(text).Select(cost => cost.Value), "50/5" },
        { "strict costs", "", ToStrictCosts, null },
        { "strict costs", "103|50|5", ToStrictCosts, null },
        { "colour", "#3B2346", ToColor, "#ff3b2346" },
        { "colour", "#3B234680", ToColor, "#803b2346" },
        { "colour", "coral", ToColor, "#ffff7f50" },
        { "colour", "corall", ToColor, null },
    };

    [Theory, MemberData(nameof(Cells))]
    public void Reads(string format, string cell, Func<string, object> read, string? expected)
    {
        // A refusal may be any kind of FormatException, but it has to come from the call itself: a
        // lazy sequence would not be walked here. For good cells the message is built even when
        // the check passes, so the reader runs twice and must give the same both times.
        if (expected == null) Assert.ThrowsAny<FormatException>(() => read(cell));
        else Assert.True(expected == Write(read(cell)), $"{format} '{cell}' gave {Write(read(cell))}");
    }

    [Fact]
    public void Stored_times_count_the_clocks_own_reading()
    {
        // The half second is there to be lost: only whole seconds are stored.
        var noon = new DateTime(2026, 3, 1, 12, 0, 0, 500, DateTimeKind.Local);

        Assert.Equal(noon.AddMilliseconds(-500), ConvertEpochToDateTime(ConvertDateTimeToEpoch(noon)));
        // One day after the epoch on the local clock is 86400 in every time zone, so no offset may
        // be taken off.
        Assert.Equal(86400, ConvertDateTimeToEpoch(new(1970, 1, 2, 0, 0, 0, DateTimeKind.Local)));
        // Half a second before the epoch becomes 0, not -1: the fraction is cut towards zero.
        Assert.Equal(0, ConvertDateTimeToEpoch(DateTime.UnixEpoch.AddSeconds(-.5)));
    }

    static object ToColor(string text) => TryToColor(text, out var color) ? color : throw new FormatException();

    /// <summary>
    /// A string is a sequence too and must be kept whole, so it is ruled out first. Lists are
    /// joined by slashes, item by item: "0.5,,0.25" is read as three numbers and written
    /// 0.5/0/0.25. The invariant culture keeps the point on every machine.
    /// </summary>
    static string Write(object value) => value is not string and System.Collections.IEnumerable many
        ? string.Join('/', many.Cast<object>().Select(Write))
        : string.Create(CultureInfo.InvariantCulture, $"{value}");
}
