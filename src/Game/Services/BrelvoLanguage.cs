/// <summary>A language that the publisher's overlays take instead of the system's.</summary>
public enum BrelvoLanguage { System, English, ChineseSimplified, ChineseTraditional, Japanese, Korean, Hindi, Arabic }
