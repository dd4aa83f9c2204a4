global using System.Diagnostics.CodeAnalysis;
global using System.Globalization;
global using System.Numerics;
global using R3;
global using SkiaSharp;
global using Toybox;

// The game's own namespaces, so that no file needs to name them.
global using Game;
global using Game.AFKRewardSystem;
global using Game.Combat.SkillSystem;
global using Game.Constant;
global using Game.Data;
global using Game.DialougeSystem;
global using Game.EquipmentSystem;
global using Game.EventDungeon;
global using Game.MailBox;
global using Game.ProgressPointSystem;
global using Game.QuestSystem;
global using Game.SevenDayQuest;
global using Game.Shop;
global using Game.Talent;
global using Game.Tools;
global using _KIT;
global using _KIT.Resource;
global using _Game.Events.Imp;
global using _Game.Events.Model;
global using WendleServices;
