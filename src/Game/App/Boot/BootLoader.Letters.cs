/*
 * Chooses the characters that PrepareFonts has made ready for the player's language.
 */
namespace Game;

// The letters that the first screens need.
public sealed partial class BootLoader
{
    const string Signs = "0123456789!%+-×÷/:,.()[]{}@#*^&=<>?'\"\\|_ ";
    const string Latin = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

    /// <summary>
    /// The signs lead every set, since the switch is evaluated before the plus. Codes must match
    /// exactly: "zh-HK" falls through to Latin. The Arabic set goes without Latin letters.
    /// </summary>
    public static string GetWarmUpCharacters(string languageCode) => Signs + languageCode switch
    {
        "zh-CN" or "zh" or "zh-TW" => Latin + "的一是在不了有和人这中大为上个国我以要他时来用们生到作地于出就分对成会可主发年动同工也能下过子说产种面而方后多定行学法所民得经",
        "ja" => Latin + "あいうえおかきくけこさしすせそたちつてとなにぬねのはひふへほまみむめもやゆよらりるれろわをんアイウエオカキクケコサシスセソタチツテトナニヌネノハヒフヘホマミムメモヤユヨラリルレロワヲン",
        "ko" => Latin + "가나다라마바사아자차카타파하갈날달랄말발살알잘찰칼탈팔할",
        "hi" => Latin + "अआइईउऊएऐओऔकखगघचछजझटठडढणतथदधनपफबभमयरलवशषसहक्षत्रज्ञ",
        "ar" => "ابتثجحخدذرزسشصضطظعغفقكلمنهويءآأإؤئةلالألإلآ",
        _ => Latin,
    };
}
