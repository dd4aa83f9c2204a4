using System.Text;

namespace Toybox;

/// <summary>What the layout must know about a script.</summary>
static class Script
{
    /// <summary>Whether letters change with their neighbours or carry marks, so that glyphs can't simply stand side by side.</summary>
    public static bool NeedsShaping(Rune r) => r.Value is >= 0x0300 and < 0x0370 or >= 0x0590 and < 0x1100 or >= 0x1780 and < 0x1800 or >= 0xFB1D and < 0xFE00 or >= 0xFE70 and < 0xFEFF;

    public static bool RightToLeft(Rune r) => r.Value is >= 0x0590 and < 0x0900 and not (>= 0x0660 and < 0x066A) or >= 0xFB1D and < 0xFE00 or >= 0xFE70 and < 0xFEFF;

    /// <summary>Scripts without spaces, whose lines may end after any letter.</summary>
    public static bool BreaksAnywhere(Rune r) => r.Value is >= 0x2E80 and < 0xA000 or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFFF0 or >= 0x20000 and < 0x30000;

    /// <summary>Signs that never begin a line.</summary>
    public static bool ClosesWord(char sign) => "、。，．！？：；」』）】〉》〕～ー…—・々ゝゞヽヾァィゥェォッャュョヮヵヶぁぃぅぇぉっゃゅょゎ,.!?:;%)]}»”’".Contains(sign);

    /// <summary>Signs that never end one.</summary>
    public static bool OpensWord(char sign) => "「『（【〈《〔([{«“‘„¿¡".Contains(sign);

    /// <summary>
    /// Whether a line had better end here than within a phrase. Japanese phrases begin with kanji, katakana or a number and
    /// end in hiragana; other languages without spaces only keep a number together with what it counts.
    /// </summary>
    public static bool BeginsPhrase(char before, char letter, bool isJapanese)
    {
        if (char.IsWhiteSpace(before) || EndsClause(before) || OpensWord(letter)) return true;
        if (!isJapanese) return !char.IsAsciiDigit(before) && !(before == '第' && char.IsAsciiDigit(letter));
        return IsHiragana(before) && !IsHiragana(letter) && before is not ('お' or 'ご');
    }

    public static bool EndsClause(char sign) => "、。，！？：；…」』）】》”".Contains(sign);

    public static bool IsKana(char letter) => letter is >= '\u3041' and <= '\u30FF' and not '・';

    static bool IsHiragana(char letter) => letter is >= '\u3041' and <= '\u309F';
}
